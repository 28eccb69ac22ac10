// Written by scripts/drawings.ts.
export const startDrawables = {
  ic_add:
    '<svg viewBox="182 -778 596 596" fill="currentColor" stroke="currentColor" stroke-width="36" stroke-linejoin="round"><path d="M450-450h-220q-13 0-21-9-9-9-9-21 0-13 9-22 9-9 21-8h220v-220q0-13 9-21 9-9 21-9 13 0 22 9 9 9 8 21v220h220q13 0 21 9 9 9 9 21 0 13-9 22-9 9-21 8h-220v220q0 13-9 21-9 9-21 9-13 0-22-9-9-9-8-21v-220z"/></svg>',
  ic_arrow_back:
    '<svg viewBox="154 -806 665 652" fill="currentColor" stroke="currentColor" stroke-width="36" stroke-linejoin="round"><path d="M274-450l227 227q9 9 9 21t-9 21q-9 9-21 9t-21-9l-278-278q-5-5-7-10t-2-11q0-6 2-11t7-10l278-278q9-9 21-9t21 9q9 9 9 21t-9 21l-227 227h496q13 0 22 9t8 21q0 13-9 22t-21 8h-496z"/></svg>',
  ic_arrow_down:
    '<svg viewBox="234 -633 491 295" fill="currentColor" stroke="currentColor" stroke-width="36" stroke-linejoin="round"><path d="M469-358q-5-2-10-7l-198-198q-9-9-9-22t10-21q9-9 22-9t21 9l175 176 176-176q9-9 21-9t21 10q9 9 9 22t-9 21l-197 197q-5 5-10 7t-11 2q-6 0-11-2z"/></svg>',
  ic_brivet_logomark:
    '<svg viewBox="0 0 64 64" fill="currentColor"><path fill-rule="evenodd" d="M17 4a7 7 0 0 1 7 7v9.8A20.5 20.5 0 1 1 10 39.5V11a7 7 0 0 1 7-7Zm13.5 25.5a10 10 0 1 0 0 20 10 10 0 0 0 0-20Z"/><circle cx="50" cy="12" r="6"/></svg>',
  ic_camera_flip:
    '<svg viewBox="4 -961 952 962" fill="currentColor"><path d="M313-294q-26 0-43-17t-17-43v-252q0-26 17-43t43-17h45l21-21q5-5 10-7t11-2h163q6 0 11 2t10 7l21 21h45q26 0 43 17t17 43v252q0 26-17 43t-43 17h-337z m168-125q26 0 43-17t17-43q0-26-17-43t-43-17q-26 0-43 17t-17 43q0 26 17 43t43 17z m0 419q-177 0-311-112t-165-283q-2-14 5-26t20-14q13-2 23 6t11 21q23 142 137 242t258 107l-55-55q-9-9-9-22t10-21q9-9 22-9t21 9l127 128q5 5 4 12t-9 9q-22 5-45 7t-44 1z m0-960q177 0 310 113t164 283q2 14-4 26t-20 13q-12 2-22-7t-12-20q-23-142-137-242t-258-107l55 55q9 9 9 22t-9 21q-9 9-22 9t-21-9l-128-128q-5-5-3-12t9-9q22-5 45-7t44-1z"/></svg>',
  ic_camera_roll:
    '<svg viewBox="68 -892 824 824" fill="currentColor" stroke="currentColor" stroke-width="24" stroke-linejoin="round"><path d="M345-377h391l-127-171-103 135-68-87-93 123z m-85 177q-24 0-42-18t-18-42v-560q0-24 18-42t42-18h560q24 0 42 18t18 42v560q0 24-18 42t-42 18h-560z m0-60h560v-560h-560v560z m-120 180q-24 0-42-18t-18-42v-620h60v620h620v60h-620z m120-740h560v560h-560v-560z"/></svg>',
  ic_captions:
    '<svg viewBox="68 -812 824 664" fill="currentColor" stroke="currentColor" stroke-width="24" stroke-linejoin="round"><path d="M140-160q-24 0-42-18t-18-42v-520q0-24 18-42t42-18h680q24 0 42 18t18 42v520q0 24-18 42t-42 18h-680z m130-190h300q13 0 21-9 9-9 9-21 0-13-9-22-9-9-21-8h-300q-13 0-21 9-9 9-9 21 0 13 9 22 9 9 21 8z m120-120h300q13 0 21-9 9-9 9-21 0-13-9-22-9-9-21-8h-300q-13 0-21 9-9 9-9 21 0 13 9 22 9 9 21 8z m-99-9q9-9 9-21 0-13-9-22-9-9-21-8-13 0-22 9-9 9-8 21 0 13 9 22 9 9 21 8 13 0 22-9z m421 120q9-9 8-21 0-13-9-22-9-9-21-8-13 0-22 9-9 9-8 21 0 13 9 21 9 9 21 9 13 0 22-9z"/></svg>',
  ic_checkmark:
    '<svg viewBox="148 -722 663 482" fill="currentColor" stroke="currentColor" stroke-width="36" stroke-linejoin="round"><path d="M378-332l363-363q9-9 22-9t21 9q9 9 9 22t-9 21l-385 385q-9 9-21 9t-21-9l-182-182q-9-9-9-22t10-21q9-9 22-9t21 9l159 160z"/></svg>',
  ic_close:
    '<svg viewBox="0 -960 960 960" fill="currentColor" stroke="currentColor" stroke-width="20" stroke-linejoin="round"><path d="M480-438l-210 210q-9 9-21 9t-21-9q-9-9-9-21t9-21l210-210-210-210q-9-9-9-21t9-21q9-9 21-9t21 9l210 210 210-210q9-9 21-9t21 9q9 9 9 21t-9 21l-210 210 210 210q9 9 9 21t-9 21q-9 9-21 9t-21-9l-210-210z"/></svg>',
  ic_close_v2:
    '<svg viewBox="201 -759 558 558" fill="currentColor" stroke="currentColor" stroke-width="36" stroke-linejoin="round"><path d="M480-438l-210 210q-9 9-21 9t-21-9q-9-9-9-21t9-21l210-210-210-210q-9-9-9-21t9-21q9-9 21-9t21 9l210 210 210-210q9-9 21-9t21 9q9 9 9 21t-9 21l-210 210 210 210q9 9 9 21t-9 21q-9 9-21 9t-21-9l-210-210z"/></svg>',
  ic_collapse_content:
    '<svg viewBox="190 -770 580 580" fill="currentColor" stroke="currentColor" stroke-width="20" stroke-linejoin="round"><path d="M380-380h-150q-13 0-21-9-9-9-9-21 0-13 9-22 9-9 21-8h180q13 0 21 9 9 9 9 21v180q0 13-9 21-9 9-21 9-13 0-21-9-9-9-9-21v-150z m200-200h150q13 0 21 9 9 9 9 21 0 13-9 22-9 9-21 8h-180q-13 0-21-9-9-9-9-21v-180q0-13 9-21 9-9 21-9 13 0 22 9 9 9 8 21v150z"/></svg>',
  ic_create_group_pencil:
    '<svg viewBox="0 -960 960 960" fill="currentColor"><path d="M390-360q-13 0-22-9t-8-21v-115q0-12 5-24t13-19l364-364q9-9 20-13t22-4q11 0 23 5t20 13l83 84q9 9 14 20t4 22q0 11-5 23t-13 20l-362 364q-8 8-20 13t-23 5h-115z m410-355l68-70-84-84-69 69 85 85z m-620 595q-24 0-42-18t-18-42v-600q0-24 18-42t42-18h333q10 0 17 6t10 13q3 8 2 17t-8 15l-216 216q-8 8-13 20t-5 23v170q0 25 18 43t42 17h167q12 0 24-5t19-13l219-219q7-7 16-8t16 2q8 3 14 10t5 17v336q0 24-18 42t-42 18h-600z"/></svg>',
  ic_expand_content:
    '<svg viewBox="190 -771 580 582" fill="currentColor" stroke="currentColor" stroke-width="20" stroke-linejoin="round"><path d="M260-260h150q13 0 21 9 9 9 9 21 0 13-9 22-9 9-21 8h-180q-13 0-21-9-9-9-9-21v-180q0-13 9-21 9-9 21-9 13 0 22 9 9 9 8 21v150z m440-440h-150q-13 0-21-9-9-9-9-21 0-13 9-22 9-9 21-8h180q13 0 21 9 9 9 9 21v180q0 13-9 21-9 9-21 9-13 0-21-9-9-9-9-21v-150z"/></svg>',
  ic_flash_small:
    '<svg viewBox="151 -947 651 931" fill="currentColor" stroke="currentColor" stroke-width="70" stroke-linejoin="round"><path d="M360-360h-143q-18 0-27-16t3-31l338-488q8-11 20-15t24 1q12 5 19 16t5 24l-39 309h176q19 0 27 17t-4 32l-371 445q-8 10-21 13t-23-2q-11-5-18-16t-4-24l38-265z"/></svg>',
  ic_gold_heart:
    '<svg viewBox="68 -867 825 739" fill="currentColor" stroke="currentColor" stroke-width="24" stroke-linejoin="round"><path d="M458-144q-11-4-19-12l-53-49q-124-115-215-220t-91-218q0-90 61-151t149-60q51 0 101 25t89 80q44-56 91-81t99-24q89 0 150 61t60 150q0 114-91 219t-215 219l-53 49q-8 8-19 12t-22 4q-11 0-22-4z"/></svg>',
  ic_group:
    '<svg viewBox="37 -781 885 622" fill="currentColor"><path d="M38-254q0-35 18-64t50-42q73-32 132-46t120-14q62 0 120 14t131 46q32 14 51 43t18 63v34q0 25-18 43t-42 17h-520q-25 0-43-18t-17-42v-34z m686 94q5-15 10-30t4-30v-34q0-63-29-102t-87-64q69 8 130 22t99 34q33 19 52 47t19 63v34q0 25-18 43t-42 17h-138z m-474-363q-42-42-42-108t42-108q42-42 108-42t108 42q42 42 42 108t-42 108q-42 42-108 42t-108-42z m426 0q-42 42-108 42-11 0-25-2t-24-5q24-25 37-62t12-81q0-45-13-80t-36-63q11-3 25-5t24-2q66 0 108 42t42 108q0 66-42 108z"/></svg>',
  ic_heart:
    '<svg viewBox="68 -867 825 739" fill="currentColor" stroke="currentColor" stroke-width="24" stroke-linejoin="round"><path d="M458-144q-11-4-19-12l-53-49q-124-115-215-220t-91-218q0-90 61-151t149-60q51 0 101 25t89 80q44-56 91-81t99-24q89 0 150 61t60 150q0 114-91 219t-215 219l-53 49q-8 8-19 12t-22 4q-11 0-22-4z"/></svg>',
  ic_nav_calendar:
    '<svg viewBox="0 -960 960 960" fill="currentColor" stroke="currentColor" stroke-width="24" stroke-linejoin="round"><path d="M180-80q-24 0-42-18t-18-42v-620q0-24 18-42t42-18h65v-28q0-14 9-23 9-9 23-9t24 9q9 9 9 23v28h340v-28q0-14 9-23 9-9 23-9t24 9q9 9 9 23v28h65q24 0 42 18t18 42v620q0 24-18 42t-42 18h-600z m0-60h600v-430h-600v430z m300-260q-17 0-29-12t-11-28q0-17 12-29t28-11q17 0 29 12t11 28q0 17-12 29t-28 11z m-189-12q-12-12-11-28t12-29q12-12 28-11t29 12q12 12 11 28t-12 29q-12 12-28 11t-29-12z m349 12q-17 0-29-12t-11-28q0-17 12-29t28-11q17 0 29 12t11 28q0 17-12 29t-28 11z m-160 160q-17 0-29-12t-11-28q0-17 12-29t28-11q17 0 29 12t11 28q0 17-12 29t-28 11z m-189-12q-12-12-11-28t12-29q12-12 28-11t29 12q12 12 11 28t-12 29q-12 12-28 11t-29-12z m349 12q-17 0-29-12t-11-28q0-17 12-29t28-11q17 0 29 12t11 28q0 17-12 29t-28 11z"/></svg>',
  ic_nav_conversation:
    '<svg viewBox="0 -960 960 960" fill="currentColor" stroke="currentColor" stroke-width="70" stroke-linejoin="round"><path d="M240-240l-109 109q-14 14-33 7t-18-28v-668q0-24 18-42t42-18h680q24 0 42 18t18 42v520q0 24-18 42t-42 18h-580z"/></svg>',
  ic_nav_gallery:
    '<svg viewBox="0 -960 960 960" fill="currentColor" stroke="currentColor" stroke-width="24" stroke-linejoin="round"><path d="M180-510q-25 0-42-18-18-18-18-42v-210q0-25 18-42 18-18 42-18h210q25 0 42 18 18 18 18 42v210q0 25-18 42-18 18-42 18h-210z m0 390q-25 0-42-18-18-18-18-42v-210q0-25 18-42 18-18 42-18h210q25 0 42 18 18 18 18 42v210q0 25-18 42-18 18-42 18h-210z m390-390q-25 0-42-18-18-18-18-42v-210q0-25 18-42 18-18 42-18h210q25 0 42 18 18 18 18 42v210q0 25-18 42-18 18-42 18h-210z m0 390q-25 0-42-18-18-18-18-42v-210q0-25 18-42 18-18 42-18h210q25 0 42 18 18 18 18 42v210q0 25-18 42-18 18-42 18h-210z"/></svg>',
  ic_nav_home:
    '<svg viewBox="0 -960 960 960" fill="currentColor" stroke="currentColor" stroke-width="70" stroke-linejoin="round"><path d="M160-180v-390q0-14 6-27 6-13 18-21l260-195q16-12 36-12 20 0 36 12l260 195q11 8 18 21 6 13 6 27v390q0 25-18 42-18 18-42 18h-150q-13 0-21-9-9-9-9-21v-220q0-13-9-21-9-9-21-9h-100q-13 0-21 9-9 9-9 21v220q0 13-9 21-9 9-21 9h-150q-25 0-42-18-18-18-18-42z"/></svg>',
  ic_nav_share:
    '<svg viewBox="0 -960 960 960" fill="currentColor"><path d="M220-80q-24 0-42-18t-18-42v-469q0-24 18-42t42-18h139q13 0 21 9 9 9 9 21 0 13-9 22-9 9-21 8h-139v469h520v-469h-141q-13 0-21-9-9-9-9-21 0-13 9-22 9-9 21-8h141q24 0 42 18t18 42v469q0 24-18 42t-42 18h-520z m238-276q-9-9-9-21v-427l-67 67q-9 9-21 9t-21-9q-9-9-9-22t9-21l118-119q5-5 10-7 5-2 11-2 6 0 11 2 5 2 10 7l119 119q9 9 9 21t-9 21q-9 9-21 9-12 0-22-9l-67-66v427q0 13-9 21-9 9-21 9-13 0-22-9z"/></svg>',
  ic_no_photography:
    '<svg viewBox="38 -879 843 825" fill="currentColor"><path d="M812-63l-58-57h-614q-25 0-43-18t-17-42v-513q0-25 18-43t42-17h67v86l-160-160q-9-9-9-22t9-21q9-9 22-9t21 9l765 765q9 9 9 21t-9 21q-9 9-22 9t-21-9z m33-146q-9-1-16-8l-183-183q8-43-3-85t-42-72q-31-31-73-42t-84-3l-135-135q-5-5-7-10t-2-11q0-5 2-10t5-9l35-42q8-11 20-16t26-5h184q14 0 26 5t20 16l55 66h147q25 0 43 18t17 42v455q0 10-6 17t-13 10q-8 3-17 2z m-365-57q26 0 51-8t47-22l-238-238q-15 22-23 47t-7 51q0 71 50 121t120 49z m0-60q-46 0-78-32t-32-78q0-22 8-42t24-36l156 156q-16 16-36 24t-42 8z"/></svg>',
  ic_people:
    '<svg viewBox="37 -781 885 622" fill="currentColor"><path d="M38-254q0-35 18-64t50-42q73-32 132-46t120-14q62 0 120 14t131 46q32 14 51 43t18 63v34q0 25-18 43t-42 17h-520q-25 0-43-18t-17-42v-34z m686 94q5-15 10-30t4-30v-34q0-63-29-102t-87-64q69 8 130 22t99 34q33 19 52 47t19 63v34q0 25-18 43t-42 17h-138z m-474-363q-42-42-42-108t42-108q42-42 108-42t108 42q42 42 42 108t-42 108q-42 42-108 42t-108-42z m426 0q-42 42-108 42-11 0-25-2t-24-5q24-25 37-62t12-81q0-45-13-80t-36-63q11-3 25-5t24-2q66 0 108 42t42 108q0 66-42 108z"/></svg>',
  ic_person:
    '<svg viewBox="159 -781 641 622" fill="currentColor"><path d="M372-523q-42-42-42-108t42-108q42-42 108-42t108 42q42 42 42 108t-42 108q-42 42-108 42t-108-42z m-212 303v-34q0-38 19-65t49-41q67-30 129-45t123-15q62 0 123 16t128 44q31 14 50 41t19 65v34q0 25-18 43t-42 17h-520q-25 0-43-18t-17-42z"/></svg>',
  ic_photo_camera:
    '<svg viewBox="68 -852 825 744" fill="currentColor" stroke="currentColor" stroke-width="24" stroke-linejoin="round"><path d="M480-267q72 0 121-49t49-121q0-73-49-122t-121-48q-73 0-122 49t-48 121q0 72 49 121t121 49z m0-60q-48 0-79-32t-31-78q0-48 31-79t79-31q47 0 79 31t31 79q0 47-32 79t-78 31z m-340 207q-24 0-42-18t-18-42v-513q0-23 18-42t42-18h147l55-66q8-11 20-16t26-5h184q14 0 26 5t20 16l55 66h147q23 0 42 19t18 41v513q0 24-19 42t-41 18h-680z"/></svg>',
  ic_plus:
    '<svg viewBox="182 -778 596 596" fill="currentColor" stroke="currentColor" stroke-width="36" stroke-linejoin="round"><path d="M450-450h-220q-13 0-21-9-9-9-9-21 0-13 9-22 9-9 21-8h220v-220q0-13 9-21 9-9 21-9 13 0 22 9 9 9 8 21v220h220q13 0 21 9 9 9 9 21 0 13-9 22-9 9-21 8h-220v220q0 13-9 21-9 9-21 9-13 0-22-9-9-9-8-21v-220z"/></svg>',
  ic_quorvale:
    '<svg viewBox="0 0 24 24" fill="currentColor"><rect opacity=".5" x="9.5" y="2.4" width="12" height="15" rx="3" transform="rotate(14 15.5 9.9)"/><path fill-rule="evenodd" d="M5.2 6.2l7.7-.9a3 3 0 0 1 3.3 2.6l1.3 10.200a3 3 0 0 1-2.6 3.3l-7.7.9a3 3 0 0 1-3.3-2.6L2.6 9.500a3 3 0 0 1 2.6-3.3Zm5.200 11.100c2.3-1.500 3.400-3.100 3.200-4.6a1.800 1.800 0 0 0-3.3-.8 1.800 1.800 0 0 0-3 1.6c.2 1.500 1.400 2.7 3.100 3.800Z"/></svg>',
  ic_quorvale_badge_tail:
    '<svg viewBox="0 0 12.5 22.5" fill="currentColor"><path d="M10 6v7c0 4 .7 6.6 2.3 8.6.3.4.1.9-.4.9-4.2 0-8.2-1.4-11.9-4.5V6Z"/></svg>',
  ic_refresh:
    '<svg viewBox="141 -819 678 678" fill="currentColor" stroke="currentColor" stroke-width="36" stroke-linejoin="round"><path d="M480-160q-133 0-227-94t-93-226q0-133 94-227t226-93q85 0 149 35t111 94v-99q0-13 9-22t21-8q13 0 22 9t8 21v194q0 13-9 22t-21 8h-194q-13 0-22-9t-8-21q0-13 9-22t21-8h138q-38-60-97-97t-137-37q-109 0-185 76t-75 184q0 109 76 185t184 75q75 0 140-40t97-106q5-11 17-17t22 0q12 5 16 17t-1 23q-39 84-118 134t-173 49z"/></svg>',
  ic_send:
    '<svg viewBox="84 -821 783 681" fill="currentColor" stroke="currentColor" stroke-width="70" stroke-linejoin="round"><path d="M162-178q-15 6-29-3t-13-24v-200l302-75-302-77v-198q0-16 14-25t28-2l652 274q18 8 18 28t-18 28l-652 274z"/></svg>',
  ic_streak_v2:
    '<svg viewBox="3 0 18 24" fill="currentColor"><path fill-rule="evenodd" d="M12.7 1.3c.5 3.7-1.3 5.7-3.2 7.7-2.2 2.3-4.9 4.5-4.9 7.9 0 3.8 3.3 6.3 7.4 6.3s7.4-2.5 7.4-6.5c0-3-1.4-5.2-3-6.9-.2 1.4-.8 2.4-1.7 3 .4-4.1-.1-8.3-2-11.5ZM12.1 21c2 0 3.3-1.2 3.3-2.9 0-1.9-1.7-2.8-2.7-4.8-1.3 1.9-4 2.8-4 5 0 1.6 1.4 2.7 3.4 2.7Z"/></svg>',
  ic_videocam:
    '<svg viewBox="45 -835 871 710" fill="currentColor" stroke="currentColor" stroke-width="70" stroke-linejoin="round"><path d="M140-160q-24 0-42-18t-18-42v-520q0-24 18-42t42-18h520q24 0 42 18t18 42v215l134-134q7-7 17-4t9 14v338q0 10-10 14t-16-4l-134-134v215q0 24-18 42t-42 18h-520z"/></svg>',
  img_capture_spinner:
    '<svg viewBox="0 0 100 100" fill="none" stroke="currentColor" stroke-width="8" stroke-linecap="round"><circle cx="50" cy="50" r="46" stroke-opacity=".2"/><path d="M50 4a46 46 0 0 1 39.8 69"/></svg>',
  img_spinner:
    '<svg viewBox="0 0 32 32" fill="none" stroke="currentColor" stroke-width="3.5" stroke-linecap="round"><circle cx="16" cy="16" r="13" stroke-opacity=".18"/><path d="M16 3a13 13 0 0 1 13 13"/></svg>',
};
