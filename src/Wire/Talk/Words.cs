/*
 * Wraps one text as a record, so equal texts compare equal.
 */
namespace Brinewake.Wire;

public sealed record Words(string Text);
