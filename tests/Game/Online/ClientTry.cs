using Game.Online.Records;
using Game.Testing;

namespace Tests.Online;

/// <summary>The game's client alone, with the card of a server.</summary>
sealed class ClientTry : IDisposable
{
    /// <summary>Keeps all that it is told.</summary>
    public sealed class Listener : IKamunoAPIResponse
    {
        public List<object> Heard { get; } = [];

        public void OnSuccess() => Heard.Add(true);
        public void OnSuccess(KamunoAPIBaseMessage responseMessage) => Heard.Add(responseMessage);
        public void OnSuccess(string responseMessage) => Heard.Add(responseMessage);
        public void OnError(long httpErrorCode, string message) => Heard.Add((HttpErrorCodes)httpErrorCode);
    }

    public ClientTry(ServerCard card)
    {
        var holder = Scenes.Active.Add(new SceneObject("Client"));
        holder.Add<WebRequestHelper>();
        Client = holder.Add<ZVBaseAPIClientMNG>();
        LocalServer.Invite(card);
        Client.FindServer();
    }

    public TestGame Game { get; } = new();
    public ZVBaseAPIClientMNG Client { get; }

    /// <summary>True, a record, a text, or the code of an error.</summary>
    public object Ask(Action<IKamunoAPIResponse> call)
    {
        var listener = new Listener();
        call(listener);
        LocalServer.Await(() => listener.Heard.Count > 0);
        return Assert.Single(listener.Heard);
    }

    public T Get<T>(Action<IKamunoAPIResponse> call) => Assert.IsType<T>(Ask(call));
    public void Do(Action<IKamunoAPIResponse> call) => Assert.IsNotType<HttpErrorCodes>(Ask(call));
    public void Refused(HttpErrorCodes code, Action<IKamunoAPIResponse> call) => Assert.Equal(code, Ask(call));

    /// <summary>Returns the profile's identifier.</summary>
    public string Enter(BackEndProfile? profile = null)
    {
        Do(Client.CreateUser);
        Do(Client.Login);
        var id = Get<string>(heard => Client.CreateProfile(profile ?? new() { Name = "Ana", Club = "7" }, heard));
        Do(heard => Client.SetCurrentProfile(id, heard));
        Do(heard => Client.AddUserToLeague("bronze", heard));
        return id;
    }

    public void Dispose() => Game.Dispose();
}
