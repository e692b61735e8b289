using Game.Online.Records;
using static Protocol.KamunoAPIBackendTypes;

namespace Game.Online;

/// <summary>
/// How values cross the room. What arrives is not believed: a long text, a long list, an unknown member or a number that is none throws an
/// InvalidDataException.
/// </summary>
public static class RoomWire
{
    const int LongestText = 256, MostPlays = 64;

    extension(BinaryWriter writer)
    {
        public void WriteText(string? text) => writer.Write(text ?? "");
        public void WriteMember<T>(T member) where T : Enum => writer.Write(Convert.ToInt32(member));

        public void WriteVector(Vector3 vector)
        {
            writer.Write(vector.X);
            writer.Write(vector.Y);
            writer.Write(vector.Z);
        }

        public void WriteShot(BallController.TouchSwipeParams shot)
        {
            writer.WriteVector(shot.TargetPos);
            writer.WriteVector(shot.PathStartPoint);
            writer.WriteMember(shot.SwipeMode);
            writer.Write(shot.EffectDirection);
            writer.Write(shot.MaxEffectDistance);
        }

        public void WriteMatch(MatchV2 match)
        {
            writer.WriteText(match.Id);
            writer.WriteMember(match.Status);
            writer.WriteText(match.Rival);
            writer.WriteText(match.CurrentPlayName);
            writer.Write7BitEncodedInt(match.Goals);
            writer.Write7BitEncodedInt(match.RivalGoals);
            writer.Write((ushort)match.Plays.Length);
            foreach (var play in match.Plays) writer.WritePlay(play);
            writer.WriteMember(match.EndStatus);
            writer.WriteText(match.RivalId);
            writer.WriteText(match.CreatorId);
            writer.Write7BitEncodedInt(match.CreatorTeam);
            writer.Write7BitEncodedInt(match.RivalTeam);
            writer.WriteText(match.RivalName);
            writer.WriteText(match.CreatorName);
            writer.WriteText(match.RoomId);
        }

        void WritePlay(Play play)
        {
            writer.WriteMember(play.Type);
            writer.WriteText(play.PlayName);
            writer.Write7BitEncodedInt(play.Difficulty);
            writer.Write(play.CanBeGoal);
            writer.WriteText(play.UserId);
        }
    }

    extension(BinaryReader reader)
    {
        public string ReadText() => Checked(reader.ReadString(), text => text.Length <= LongestText);
        public T ReadMember<T>() where T : struct, Enum => Checked((T)(object)reader.ReadInt32(), Enum.IsDefined);
        public float ReadNumber() => Checked(reader.ReadSingle(), float.IsFinite);
        public Vector3 ReadVector() => new(reader.ReadNumber(), reader.ReadNumber(), reader.ReadNumber());

        public BallController.TouchSwipeParams ReadShot() =>
            new(reader.ReadVector(), reader.ReadVector(), reader.ReadMember<SwipeMode>(), reader.ReadNumber(), reader.ReadNumber());

        public MatchV2 ReadMatch() => new()
        {
            Id = reader.ReadText(),
            Status = reader.ReadMember<MatchStatus>(),
            Rival = reader.ReadText(),
            CurrentPlayName = reader.ReadText(),
            Goals = reader.Read7BitEncodedInt(),
            RivalGoals = reader.Read7BitEncodedInt(),
            Plays = [.. Enumerable.Range(0, Checked(reader.ReadUInt16(), count => count <= MostPlays)).Select(_ => reader.ReadPlay())],
            EndStatus = reader.ReadMember<MatchEndDescription>(),
            RivalId = reader.ReadText(),
            CreatorId = reader.ReadText(),
            CreatorTeam = reader.Read7BitEncodedInt(),
            RivalTeam = reader.Read7BitEncodedInt(),
            RivalName = reader.ReadText(),
            CreatorName = reader.ReadText(),
            RoomId = reader.ReadText(),
        };

        Play ReadPlay() =>
            new(reader.ReadMember<PlayType>(), reader.ReadText(), reader.Read7BitEncodedInt(), reader.ReadBoolean(), reader.ReadText());
    }

    static T Checked<T>(T value, Func<T, bool> isSound) =>
        isSound(value) ? value : throw new InvalidDataException($"a {typeof(T).Name} is out of bounds");
}
