using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>Parses and checks the description of a play without building it.</summary>
public static class PlayDescription
{
    public static JsonObject Parse(string json)
    {
        try { return JsonNode.Parse(json) as JsonObject ?? throw new ContentException("a play's description must be one record in { }"); }
        catch (JsonException error) { throw new ContentException($"a play's description is no JSON: {error.Message}"); }
    }

    /// <summary>0 for a play that its author has not rated.</summary>
    public static int GetDifficulty(JsonObject play) => int.TryParse(play.Text("SequenceDifficulty"), out var difficulty) ? difficulty : 0;

    /// <summary>Whether somebody of the attack starts with the ball and somebody is the user's footballer.</summary>
    public static bool IntegrityCheck(JsonObject datos) =>
        datos.Records("attack").Any(agent => agent.Says("start")) && datos.Records("attack").Any(agent => agent.Says("player"));

    public static bool TypeCheck(string type) => Enum.GetNames<SCTypes.SequenceType>().Contains(type);

    public static int GetSequenceDifficulty(JsonObject sequenceJson)
    {
        const string unrated = "Se ha intentado obtener la dificultad de una secuencia que no tiene dificultad configurada.";
        if (!sequenceJson.ContainsKey("SequenceDifficulty")) Log.Write("MATCH", unrated, LogLevel.Warning);
        return GetDifficulty(sequenceJson);
    }

    public static JsonObject ParseFileToJson(string file) => Parse(File.ReadAllText(file));
}
