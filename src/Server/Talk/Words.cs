/*
 * Holds one text as an immutable value that is compared by its content.
 */
namespace Brinewake.Server.Talk;

sealed record Words(string Text);
