/*
 * Reads a match from the older protocol and the recorded moments of its current play. Each
 * property of Match is filled once, from the JSON object given to the constructor, and has no
 * setter. The moments go through ReadIntermediates, which logs them and has
 * PlayIntermediateData.Of read each one. In the other direction, ToString writes a moment as JSON
 * under the same property names that Of looks up, so renaming a property changes the written form
 * and must be matched in Of.
 */
using System.Text.Json;
using static Protocol.KamunoAPIBackendTypes;

namespace Game.Online.Records;

/// <summary>An online match in the older protocol, which tells its plays one at a time.</summary>
public sealed class Match(Fields json)
{
    public string? Id { get; } = json["id"].TextOrNone;
    public MatchStatus Status { get; } = json["status"].Member<MatchStatus>();
    public string? Rival { get; } = json["rival"].TextOrNone;
    public string? CurrentPlayName { get; } = json["playname"].TextOrNone;
    /// <summary>Of the player who asked.</summary>
    public int Goals { get; } = json["goals"].Whole;
    public int RivalGoals { get; } = json["rivalgoals"].Whole;
    /// <summary>
    /// A number here, where MatchV2 holds the plays themselves.
    /// </summary>
    public int Plays { get; } = json["plays"].Whole;
    public int CurrentPlay { get; } = json["currentplay"].Whole;
    /// <summary>The current play is this player's.</summary>
    public bool WaitingYou { get; } = json["waitingyou"].Flag;
    public PlayType PlayType { get; } = json["playtype"].Member<PlayType>();
    public MatchEndDescription EndStatus { get; } = json["endstatus"].Member<MatchEndDescription>();
    public PlayResult Result { get; } = json["result"].Member<PlayResult>();
    public int Difficulty { get; } = json["difficulty"].Whole;
    public bool CanBeGoal { get; } = json["canbegoal"].Flag;
    public bool RivalReady { get; } = json["rivalready"].Flag;
    public bool CreatorReady { get; } = json["creatorready"].Flag;
    /// <summary>Null in place of an empty list.</summary>
    public PlayIntermediateData[]? Intermediates { get; } = ReadIntermediates([.. json["intermediates"].Items]);
    public int CreatorTeam { get; } = json["creatorteam"].Whole;
    public int RivalTeam { get; } = json["rivalteam"].Whole;
    public string? RivalName { get; } = json["rivalname"].TextOrNone;
    public string? CreatorName { get; } = json["creatorname"].TextOrNone;

    /// <summary>
    /// Takes an array and not a lazy sequence because the steps are counted, logged and converted
    /// in turn. Each raw step is logged before any is converted, so the log shows the input even if
    /// a conversion throws.
    /// </summary>
    static PlayIntermediateData[]? ReadIntermediates(Fields[] steps)
    {
        Debugger.Log(OnlineMatchMNG.LogTag, $"Hay {steps.Length} intermediates.");
        foreach (var step in steps) Debugger.Log(OnlineMatchMNG.LogTag, step.Json);
        return steps.Length == 0 ? null : [.. steps.Select(PlayIntermediateData.Of)];
    }

    /// <summary>A moment of a play, as one side sends it for the other to show.</summary>
    public sealed record PlayIntermediateData
    {
        public readonly record struct GoalkeeperParams(
            bool AnimSalidaPortero, float AnimSpeed, float AnimAltura, float AnimDirectionX, float AnimDirectionZ, int SelectedTrigger);

        /// <summary>
        /// One shared instance, since the serializer caches what it learns about types in its
        /// options. The converters give Vector3 and Quaternion their own written form; other types
        /// use the default one, so SwipeMode is written as a number, which is also how Of reads it.
        /// </summary>
        static readonly JsonSerializerOptions format = new() { WriteIndented = true, Converters = { new Place(), new Turning() } };

        public Vector3 TargetPos { get; init; }
        public SwipeMode SwipeMode { get; init; } = SwipeMode.Default;
        public Vector3 PathStartPoint { get; init; }
        public Vector3 GoalkeeperPos { get; init; }
        public Quaternion GoalKeeperRotation { get; init; }
        public Vector3 BallOwnerPosition { get; init; }
        public float EffectDirection { get; init; }
        public float MaxEffectDistance { get; init; }
        /// <summary>
        /// The -1 here and in the next three properties holds only for a moment built in code that
        /// leaves them unset; Of assigns all four from the JSON.
        /// </summary>
        public int ChasingAttacker { get; init; } = -1;
        public int ChasingDefender { get; init; } = -1;
        public int ChosenOne { get; init; } = -1;
        public int ActionPoint { get; init; } = -1;
        public bool Simulated { get; init; }
        public GoalkeeperParams GoalKeeperData { get; init; }
        /// <summary>
        /// Of reads the two bounce vectors whatever this flag says, so check it before using them.
        /// </summary>
        public bool BounceDataEnabled { get; init; }
        public Vector3 LastBounceVel { get; init; }
        public Vector3 LastBouncePos { get; init; }

        /// <summary>
        /// The keys are case-sensitive names as ToString writes them, unlike the all-lowercase keys
        /// of the match around it.
        /// </summary>
        public static PlayIntermediateData Of(Fields json) => new()
        {
            TargetPos = json["TargetPos"].Vector,
            SwipeMode = (SwipeMode)json["SwipeMode"].Whole,
            PathStartPoint = json["PathStartPoint"].Vector,
            GoalkeeperPos = json["GoalkeeperPos"].Vector,
            GoalKeeperRotation = json["GoalKeeperRotation"].Rotation,
            BallOwnerPosition = json["BallOwnerPosition"].Vector,
            EffectDirection = json["EffectDirection"].Number,
            MaxEffectDistance = json["MaxEffectDistance"].Number,
            ChasingAttacker = json["ChasingAttacker"].Whole,
            ChasingDefender = json["ChasingDefender"].Whole,
            ChosenOne = json["ChosenOne"].Whole,
            ActionPoint = json["ActionPoint"].Whole,
            GoalKeeperData = KeeperOf(json["GoalKeeperData"]),
            BounceDataEnabled = json["BounceDataEnabled"].Flag,
            LastBounceVel = json["LastBounceVel"].Vector,
            LastBouncePos = json["LastBouncePos"].Vector,
        };

        /// <summary>
        /// Four floats follow one another by position, so a swapped pair would compile and only
        /// show in the keeper's animation values.
        /// </summary>
        static GoalkeeperParams KeeperOf(Fields json) => new(json["AnimSalidaPortero"].Flag, json["AnimSpeed"].Number,
            json["AnimAltura"].Number, json["AnimDirectionX"].Number, json["AnimDirectionZ"].Number, json["SelectedTrigger"].Whole);

        /// <summary>
        /// Replaces the text a record would print by default with indented JSON, so this is a data
        /// format and not just a debugging aid.
        /// </summary>
        public override string ToString() => System.Text.Json.JsonSerializer.Serialize(this, format);

        /// <summary>
        /// Writes the parts under lowercase names: the vector (1, 2, 3) becomes an object with x 1,
        /// y 2 and z 3.
        /// </summary>
        sealed class Place() : Written<Vector3>(place => new { x = place.X, y = place.Y, z = place.Z });
        sealed class Turning() : Written<Quaternion>(turn => new { x = turn.X, y = turn.Y, z = turn.Z, w = turn.W });

        /// <summary>
        /// Shares the writing between both converters: a subclass only supplies a function that
        /// turns the value into a plain object with the wanted names.
        /// </summary>
        abstract class Written<T>(Func<T, object> form) : System.Text.Json.Serialization.JsonConverter<T>
        {
            /// <summary>
            /// These converters only write. Reading a moment goes through Of, so deserializing a
            /// vector or rotation with these options throws.
            /// </summary>
            public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
                throw new NotSupportedException();
            /// <summary>
            /// The inner call leaves the options out; the object from form holds only plain numbers
            /// and needs no converter.
            /// </summary>
            public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
                System.Text.Json.JsonSerializer.Serialize(writer, form(value));
        }
    }
}
