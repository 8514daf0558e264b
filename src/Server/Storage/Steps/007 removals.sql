alter table "Identities" add column "Removal" text;
