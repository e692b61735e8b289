using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>Builds a play from its description, holds what stands on the pitch, and ends the play.</summary>
public sealed partial class SequenceMNG : Component, ISingle
{
    // Templates
    public Template? AgentPrefab { get; set; }
    public Template? ActionPointPrefab { get; set; }
    public Template? ControlPointPrefab { get; set; }
    public Template? DesmarkPointPrefab { get; set; }

    /// <summary>Who has the ball when the play begins.</summary>
    public SceneObject? StartAgent { get; set; }
    /// <summary>The user's footballer.</summary>
    public SceneObject? PlayerAgent { get; set; }
    public SCTypes.SequenceType SequenceType { get; set; }
    /// <summary>How hard the play itself is, as its author sees it.</summary>
    public int SequenceDifficulty { get; private set; }
    /// <summary>How hard the match makes it. The match lowers it between retries.</summary>
    public SCSequenceDifficulty SequenceDifficultyMode { get; set; } = SCSequenceDifficulty.NORMAL;
    public bool UseGoalKeeper { get; set; } = true;
    /// <summary>The play runs without the user.</summary>
    public bool Autoplay { get; set; }
    /// <summary>An automatic play that is meant to end in a goal.</summary>
    public bool GoalCinematic { get; set; }
    public bool AutoplaySkipEnabled { get; set; }
    /// <summary>The play has failed and is being wound up. Further failures do not count.</summary>
    public bool FailInProgress { get; set; }

    /// <summary>A field, so that each part of it can be written by whoever sees it happen.</summary>
    public SCSequenceResult SequenceResultData;

    public static SequenceCallBack? SequenceEndCallback { get; set; }
    public static string LastLoadedSequenceName { get; set; } = "";

    public IReadOnlyList<SceneObject> AttackAgents => [];
    public IReadOnlyList<SceneObject> DefenseAgents => [];
    public IReadOnlyList<SceneObject> ActionPoints => [];
    public IReadOnlyList<SceneObject> ControlPoints => [];
    public IReadOnlyList<SceneObject> DesmarkPoints => [];

    public bool IsPlayerStartingAgent() => StartAgent == PlayerAgent;
    public SceneObject? GetAgentById(int id) => null;
    public SceneObject? GetDesmarkPointById(int id) => null;
    public SceneObject? GetTrainingFlagById(int id) => null;
    public SceneObject? GetAgentByNameAndType(string name, SCTypes.AgentType type) => null;
    /// <summary>The objects that hold each side's footballers.</summary>
    public SceneObject GetAttackTeam() => Find("teamA");
    public SceneObject GetDefenseTeam() => Find("teamD");

    public void New() { }
    public void ClearSequence() { }
    public void LoadJsonData(string json) { }
    public void PostLoadSetup(SCSequenceConfig sequenceConfig) { }

    public void SequenceFail(float delay) { }
    public void EndSequence(bool ignoreCallback) { }
    public void EndAutoplayFailSequence() { }
    public void ReplayOK() { }

    public static Vector3 ParseVector3(string vector) => PlayRecord.ParseVector3(vector);
    public static Quaternion ParseQuaternion(string quaternion) => PlayRecord.ParseQuaternion(quaternion);
}
