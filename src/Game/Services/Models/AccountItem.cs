namespace Game.Services;

/// <summary>One owned thing in the plain inventory of the account service.</summary>
public sealed class AccountItem
{
    public string ItemId { get; set; } = "";
    public string ItemInstanceId { get; set; } = "";
    public string ItemClass { get; set; } = "";
}
