namespace Game.Online;

/// <summary>Asks for a new password.</summary>
public sealed class KamunoAPIResetPasswordMessage(string Name, string Password, string Platform) : KamunoAPIBaseMessage
{
    public override string ToJSON() =>
        $$"""{"name": {{Quoted(Name)}}, "password": {{Quoted(Password)}}, "platform": {{Quoted(Platform)}}}""";
}
