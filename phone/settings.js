// The build that the project's README makes.
process.env.BRIVET_GOOGLE_SERVICES ??= 'google-services.json';
process.env.BRIVET_SITE_URL ??= 'https://brivet.example';
