create table "Members" (
    "Address" text not null primary key,
    "Version" bigint not null,
    "Status" integer not null,
    "Name" text not null,
    "StartedAt" bigint not null,
    "AliveAt" bigint not null,
    "Suspicions" text not null,
    "Url" text
);

insert into "Members" ("Address", "Version", "Status", "Name", "StartedAt", "AliveAt", "Suspicions") values ('', 0, 0, '', 0, 0, '');
