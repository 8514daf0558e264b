create table "Records" (
    "Kind" text not null,
    "Id" text not null,
    "Version" bigint not null,
    "Text" text not null,
    primary key ("Kind", "Id")
);

create table "Documents" (
    "Player" text not null,
    "Type" text not null,
    "Text" text not null,
    primary key ("Player", "Type")
);

create table "Identities" (
    "Kind" text not null,
    "Key" text not null,
    "Player" text not null,
    primary key ("Kind", "Key")
);

create index "Identities of a player" on "Identities" ("Player");

create table "Bookings" (
    "Player" text not null,
    "Script" text not null,
    "Id" text not null,
    "Answer" text not null,
    "At" bigint not null,
    primary key ("Player", "Script", "Id")
);
