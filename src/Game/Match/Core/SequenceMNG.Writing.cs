using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>Writes what stands on the pitch as a play's description, and looks at descriptions without building them. For authors' tools.</summary>
public sealed partial class SequenceMNG
{
    /// <summary>Whether somebody of the attack starts with the ball and somebody is the user's footballer.</summary>
    public static bool IntegrityCheck(JsonObject datos) =>
        datos.Records("attack").Any(agent => agent.Says("start")) && datos.Records("attack").Any(agent => agent.Says("player"));

    public static bool TypeCheck(string type) => Enum.GetNames<SCTypes.SequenceType>().Contains(type);

    public static int GetSequenceDifficulty(JsonObject sequenceJson)
    {
        if (!sequenceJson.ContainsKey("SequenceDifficulty")) Log.Write("MATCH", "Se ha intentado obtener la dificultad de una secuencia que no tiene dificultad configurada.", LogLevel.Warning);
        return GetDifficulty(sequenceJson);
    }

    public static JsonObject ParseFileToJson(string file) => Parse(File.ReadAllText(file));
}
