/*
 * Turns the words after 'put' in a play into one JSON record. Read takes the type and the place
 * first, then options in whatever order they come, and works out positions and scales only when
 * the words have run out, since these depend on height, turn and size together. PlayReader adds
 * the result to the plan's elements.
 */
using System.Text.Json.Nodes;

namespace Forge.Plays;

/// <summary>Reads what a drill puts on the pitch, straight into the record that the game builds it from.</summary>
static class ElementReader
{
    /// <summary>Metres between the middle of a framed target and each of its poles.</summary>
    const float HalfFrame = 0.9f;

    public static JsonObject Read(Words words)
    {
        var type = words.Word("a training element");
        var place = words.Place();
        var (height, turn, size) = (0f, 0f, 1f);
        var record = new JsonObject { ["type"] = type };
        while (words.Next() is { } word)
            switch (word)
            {
                case "height": height = words.Number(); break;
                case "turned": turn = words.Number(); break;
                case "size": size = words.Number(); break;
                case "number": record["Id"] = $"{(int)words.Number()}"; break;
                // The arguments are read from left to right: first the reach in metres, then the
                // seconds.
                case "slides": record["tween"] = Slide(Vector3.UnitX * words.Number(), words.Number()); break;
                default: throw words.Fault($"'{word}' says nothing about a training element: height, turned, size, number or slides");
            }
        // The y of a place on the pitch is the z of the world, where y is height.
        var foot = new Vector3(place.X, 0, place.Y);
        var top = foot with { Y = height };
        var rotation = Turn.Degrees(0, turn, 0);
        var scale = new Vector3(size);
        // Height stretches a pole along y alone. A ring's stick ends below the ring instead:
        // height 3 and size 1 leave it 2, and it never goes below 0.
        var pole = new Vector3(1, height, 1);
        // Turned with the element, so that both poles stay in line with it: at size 2 each is 1.8
        // metres from the middle.
        var aside = Vector3.Transform(Vector3.UnitX * HalfFrame * size, rotation);
        (string Key, Vector3 Place, Vector3 Scale)[] parts = type switch
        {
            "Aro" => [("ring", top, scale), ("stick", foot, pole with { Y = Math.Max(0, height - size) })],
            "ParedMovil" => [("wall", foot, scale), ("rail", foot, scale)],
            "Target" => [("stick1", foot - aside, pole), ("stick2", foot + aside, pole), ("gradient", top, scale)],
            _ => [],
        };
        foreach (var part in parts)
            (record[$"{part.Key}Pos"], record[$"{part.Key}Scale"]) = (part.Place.ToPlayText(), part.Scale.ToPlayText());
        record["position"] = top.ToPlayText();
        record["rotation"] = rotation.ToPlayText();
        record["scale"] = scale.ToPlayText();
        return record;
    }

    /// <summary>
    /// The ends are offsets to both sides: a reach of 2 goes from -2 to 2, four metres in all.
    /// </summary>
    static JsonObject Slide(Vector3 reach, float seconds) =>
        new() { ["from"] = (-reach).ToPlayText(), ["to"] = reach.ToPlayText(), ["duration"] = seconds.ToPlayText() };
}
