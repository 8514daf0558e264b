alter table "Documents" add column "IsShared" boolean not null default false;

create table "Files" (
    "Player" text not null,
    "Name" text not null,
    "Key" text not null,
    "Content" bytea not null,
    primary key ("Player", "Name")
);

create unique index "Files by key" on "Files" ("Key");
