namespace Quarvel.Corvane;

public enum PhonePermission
{
    Unknown,
    Granted,
    Gone,
}
