namespace Game.Services;

/// <summary>The career profile that the account keeps, to restore a career from.</summary>
public sealed class ZVProfileData : ZVCloudScriptResult
{
    public ProfileDataNode? ProfileData { get; set; }

    public sealed class ProfileDataNode
    {
        public string Name { get; set; } = "";
        public int Age { get; set; }
        public int TeamID { get; set; }
        public int CompetitionID { get; set; }
        public int TShirtNumber { get; set; }
        public int NationID { get; set; }
        /// <summary>Called up to the national team.</summary>
        public bool ConvocadoSeleccion { get; set; }
    }
}
