using System.Text.Json;
using Game.App.Saves;

namespace Game.Services;

/// <summary>The bookings that the account has not confirmed, oldest first. They outlive the game in a file, however it ends.</summary>
sealed class Ledger(Action<Booking> send)
{
    readonly List<Booking> open = [];
    SaveFile? file;
    bool isWritten;

    /// <summary>Writes a booking to the file, so that it outlives the game even before it has been sent.</summary>
    public void Add(Booking booking)
    {
        open.Add(booking);
        // The service answers within a frame, and that frame is not to wait for the disk.
        Write(waitsForDisk: false);
    }

    /// <summary>None overtakes one that is held: a match must end before its wages come.</summary>
    public void Send(Booking booking)
    {
        if (open.Exists(other => other.IsHeld)) Hold(booking);
        else send(booking);
    }

    public void Hold(Booking booking)
    {
        booking.IsHeld = true;
        Write();
        booking.TellOfFailure();
    }

    public void Close(Booking booking)
    {
        open.Remove(booking);
        if (isWritten) Write(waitsForDisk: open.Exists(other => other.IsHeld));
    }

    /// <summary>Sends the held bookings after a login. The first login also loads those that an earlier run has left.</summary>
    public void SendHeld(string accountId)
    {
        if (file is null)
        {
            file = SaveFile.Shared($"Bookings_{accountId}.txt");
            isWritten = file.TryRead(entries => open.InsertRange(0, entries.Select(Read).ToList()));
        }
        foreach (var booking in open.FindAll(booking => booking.IsHeld))
        {
            booking.IsHeld = false;
            send(booking);
        }
    }

    static Booking Read(SaveNode entry)
    {
        try { return new(entry["Function"].Text, JsonElement.Parse(entry["Arguments"].Text), entry["Receipt"].Text) { IsHeld = true }; }
        catch (JsonException error) { throw new FormatException(error.Message); }
    }

    public void Write(bool waitsForDisk = true)
    {
        if (file is null || open.Count == 0 && !isWritten) return;
        isWritten = open.Count > 0;
        if (isWritten) file.Write(SaveNode.List(open.Select(Entry)), waitsForDisk);
        else
            try { file.Delete(); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Debugger.LogError("PLAYFAB", $"the confirmed bookings could not be deleted: {error.Message}");
            }
    }

    static SaveNode Entry(Booking booking) =>
        new() { ["Function"] = booking.Function, ["Arguments"] = booking.Arguments.GetRawText(), ["Receipt"] = booking.Receipt };
}
