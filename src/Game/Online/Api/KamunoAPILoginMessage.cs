namespace Game.Online;

/// <summary>Asks for a new account.</summary>
public sealed class KamunoAPILoginMessage(string Name, string Password, string Platform, string Email) : KamunoAPIBaseMessage
{
    public override string ToJSON() =>
        $$"""{"name": {{Quoted(Name)}}, "password": {{Quoted(Password)}}, "platform": {{Quoted(Platform)}}, "email": {{Quoted(Email)}}}""";
}
