namespace Game.Career.Messages;

/// <summary>
/// One kind of message. It is ranked, filled if it wins, shown and answered. An answer counts for the coming match only where the
/// kind runs the accept or cancel of this class: otherwise the next Play brings another message.
/// </summary>
public abstract class Message_Base(MSG_Types type, MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : PriorityQueueNode, IMessage
{
    public const int NotDue = -100, Forced = 999999;
    protected const string Ok = "K_Ok", Cancel = "K_Cancel";

    /// <summary>The message was accepted, and ignores a second answer.</summary>
    protected bool locked;

    public MSG_Types Type { get; private set; } = type;
    public MSG_Locations Location { get; private set; } = loc;
    public MSG_SOURCE Source { get; private set; } = source;
    /// <summary>The text that is shown, in the player's language and with its placeholders filled.</summary>
    public string messageText { get; protected set; } = text;
    /// <summary>The priority that was last calculated, before the scheduler adjusts it by how lately it was shown.</summary>
    public int priority { get; protected set; }
    public int Fixture { get; set; }
    public DateTime Date { get; set; }
    public bool Finished { get; set; }

    protected static MessagesMNG Scheduler => MessagesMNG.Instance;
    protected static ZVPopUpMNG PopUps => ZVPopUpMNG.Instance;
    protected static PlayerMNG Player => PlayerMNG.Instance;
    protected static RelacionesMNG Relations => RelacionesMNG.Instance;
    protected static Temporada Season => CompetitionManager.Instance.TemporadaActual;

    /// <summary>The scheduler's testing switch asks for this type.</summary>
    protected bool IsForced => Scheduler.swTesting && Scheduler.debugMSG == Type;
    protected bool WasShownLast => MessagesMNG.LAST_PREMATCH_MESSAGE == Type;

    public void Init(MSG_Types type, MSG_Locations loc, string text, MSG_SOURCE source) =>
        (Type, Location, messageText, Source, Finished) = (type, loc, text, source, false);

    public void Init(MSG_Types type, string text) => (Type, Location, messageText) = (type, MSG_Locations.PREMATCH, text);
    public bool Evaluate(int fixture) => fixture == Fixture;
    public bool Evaluate(DateTime date) => date == Date;

    /// <summary>How much this message wants to be shown now. Some kinds also decide here who speaks and what about.</summary>
    public virtual int CalculatePriority() => 0;
    /// <summary>Writes the text. It is called only for the message with the highest priority.</summary>
    public virtual void Generate() { }
    public abstract void Show();
    public virtual void Close() { }

    public virtual void OnAccept()
    {
        locked = true;
        Scheduler.RecordAnswer(Location);
    }

    public virtual void OnCancel() => Scheduler.RecordAnswer(Location);
    public virtual void OnExtra() => OnAccept();

    public virtual void OnFinish()
    {
        Scheduler.OnMessageFinish(this);
        Finished = true;
    }

    public void OnPopUpButton(PopUpButtons bt)
    {
        if (bt == PopUpButtons.BT_OK) OnAccept();
        else if (bt == PopUpButtons.BT_EXTRA) OnExtra();
        else OnCancel();
    }

    protected void NoteShown() => MessagesMNG.LAST_PREMATCH_MESSAGE = Type;

    /// <summary>Somebody says the text, and the player can only agree.</summary>
    protected void Say(string speaker, string title = "") => PopUps.ShowPersonPopUp(speaker, Speech(title));

    protected PopUpConfig Speech(string title = "") =>
        new PopUpConfig().SetText(messageText).SetTitle(title).SetOkButtonText(Ok).SetButtonsActions(OnPopUpButton);

    protected void DismissAndFinish()
    {
        PopUps.DismissPopUp();
        OnFinish();
    }

    /// <summary>The popup stays until its bar has moved.</summary>
    protected void LingerAndFinish(float? seconds = null)
    {
        PopUps.DelayedDismissPopUp(seconds ?? PopUps.delayedDismissDelay);
        OnFinish();
    }

    protected static int Chance() => Dice.Whole(-MessagesPriorities.RANDOM_FACTOR, MessagesPriorities.RANDOM_FACTOR);

    /// <summary>Points of priority for a value: its place in one range, mapped to the other. The result is not clamped.</summary>
    protected static int Term(float value, (float From, float To) range, (float From, float To) points) =>
        (int)KMath.Remap(value, range.From, range.To, points.From, points.To);

    protected static string AnyText(string family, int variants) => Texts.Get($"{family}{Dice.Whole(1, variants + 1)}");
    protected static void Report(string line) => Debugger.Log(MessagesMNG.LogTag, line);
}
