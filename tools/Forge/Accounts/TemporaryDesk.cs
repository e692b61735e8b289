namespace Forge.Accounts;

/// <summary>An account that lasts as long as a measurement.</summary>
static class TemporaryDesk
{
    public static T Use<T>(Func<AccountDesk, T> use)
    {
        using var data = new TemporaryData();
        using var desk = new AccountDesk(data.Folder);
        desk.StartCareer();
        return use(desk);
    }
}
