// Stand-in: the query of the week's posts is missing.
export const quorvalePostsKeyPrefix = () => ['quorvale', 'posts'];
