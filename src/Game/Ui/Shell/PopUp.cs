namespace Game.Ui.Shell;

/// <summary>Shows one popup after the other, the newest first. A popup never closes itself: whoever asked for it dismisses it.</summary>
public abstract class PopUp : Component
{
    const int MAX_QUEUE_SIZE = 10;

    sealed class Waiting(SceneObject popup) : PriorityQueueNode
    {
        public SceneObject Popup => popup;
    }

    readonly MaxPriorityQueue<Waiting> priorityQueue = new(MAX_QUEUE_SIZE);
    SceneObject? currentPopup;
    int lastPriority;

    public bool ThereIsAnActivePopup => currentPopup.Exists();

    /// <summary>The popup is a child of this object, and inactive until its turn comes.</summary>
    public void ShowPopUp(SceneObject popup)
    {
        Debugger.Log("POPUP", $"Encolando: {popup}");
        if (priorityQueue.Count >= MAX_QUEUE_SIZE)
        {
            Debugger.Log("TMP", "No se encola PopUp, máximo tamaño de cola alcanzado.");
            popup.Destroy();
            return;
        }
        priorityQueue.Enqueue(new(popup), ++lastPriority);
        if (!ThereIsAnActivePopup) ShowNext();
    }

    public void DismissPopUp()
    {
        currentPopup?.Destroy();
        ShowNext();
    }

    /// <summary>Those that wait are never shown.</summary>
    public void DismissAndClear()
    {
        while (priorityQueue.Count > 0) priorityQueue.Dequeue().Popup.Destroy();
        DismissPopUp();
    }

    void ShowNext()
    {
        currentPopup = priorityQueue.Count > 0 ? priorityQueue.Dequeue().Popup : null;
        currentPopup?.Active = true;
    }
}
