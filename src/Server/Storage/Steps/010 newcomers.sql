create table "Newcomers" (
    "Player" text not null primary key,
    "Due" bigint not null
);

create index "Newcomers by due" on "Newcomers" ("Due");

insert into "Newcomers" ("Player", "Due") select "Id", 0 from "Records" where "Kind" = 'player';
