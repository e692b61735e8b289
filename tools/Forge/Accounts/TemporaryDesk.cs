namespace Forge.Accounts;

/// <summary>An account that lasts as long as a measurement.</summary>
static class TemporaryDesk
{
    public static T Use<T>(Func<AccountDesk, T> use)
    {
        var folder = Directory.CreateTempSubdirectory("touchline-").FullName;
        try
        {
            using var desk = new AccountDesk(folder);
            desk.StartCareer();
            return use(desk);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
