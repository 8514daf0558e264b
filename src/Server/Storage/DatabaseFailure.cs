using System.Data.Common;

namespace Brinewake.Server.Storage;

static class DatabaseFailure
{
    /// <summary>
    /// Whether the database was only away or busy. PostgreSQL's driver wraps such a failure; whatever else it says would come again.
    /// </summary>
    public static bool IsPassing(this Exception exception) => exception is InvalidOperationException { InnerException: DbException };
}
