alter table "Names" add column "At" bigint not null default 0;

create index "Names by age" on "Names" ("At");
