namespace Game.Career.Messages;

/// <summary>Something that is said to the player between matches.</summary>
public interface IMessage
{
    void Show();
    void Close();
    void OnAccept();
    void OnCancel();
    void OnFinish();
    int CalculatePriority();
}
