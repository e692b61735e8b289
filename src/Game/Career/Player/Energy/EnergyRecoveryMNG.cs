using System.Globalization;
using Game.App.Saves;

namespace Game.Career.Player;

/// <summary>Keeps, for each career, the moment from which continuous energy is counted.</summary>
public sealed class EnergyRecoveryMNG : Component, ISingle
{
    public const float EneryGainPerMinute = 5 / 3f;
    const string LogTag = "JSON", SaveDataPath = "EnergyRecovery.txt";

    public DateTime CounterFrom { get; private set; }

    static SaveFile File => SaveFile.OfProfile(SaveDataPath);

    protected override void Started() => ProfileManager.Instance.OnProfileLoadedCallback += LoadData;

    public void LoadData(int profileID)
    {
        if (!File.TryRead(Read))
        {
            Debugger.Log(LogTag, "No existe EnergyRecovery, se crea.");
            CounterFrom = Clock.Now;
            SaveData();
        }
        Debugger.Log(LogTag, "EnergyRecovery cargada correctamente.");
    }

    void Read(SaveNode node)
    {
        Debugger.Log(LogTag, "Cargando EnergyRecovery desde el archivo JSON...");
        var text = JsonSerializer.DeserializeEnergyRecovery(node);
        CounterFrom = DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time)
            ? time
            : DateTime.Parse(text, CultureInfo.CurrentCulture);
    }

    public void SaveData()
    {
        Debugger.Log(LogTag, "Guardando EnergyRecovery en formato JSON...");
        if (File.Write(JsonSerializer.SerializeEnergyRecovery(CounterFrom.ToString(CultureInfo.InvariantCulture))))
            Debugger.Log(LogTag, "EnergyRecovery guardado correctamente.");
    }

    /// <summary>What has come back since the last call.</summary>
    public float GetEneryGain()
    {
        var minutes = Math.Max(0, (int)(Clock.Now - CounterFrom).TotalMinutes);
        CounterFrom = Clock.Now;
        return minutes * EneryGainPerMinute;
    }
}
