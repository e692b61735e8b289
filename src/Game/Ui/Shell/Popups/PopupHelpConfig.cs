namespace Game.Ui.Shell;

/// <summary>What a help balloon says, and what it points at.</summary>
/// <param name="SpawnOffset">Units by which the pointer is moved, to the right and up.</param>
/// <param name="ContentAlignPercentajeFromPivot">How far the bubble is pushed aside, as a share of half its size.</param>
public sealed record PopupHelpConfig(
    string Description, SceneObject? Target, Vector3 SpawnOffset, float ContentAlignPercentajeFromPivot,
    GenericHelpPopupConfigurer.ContentAlign ContentAlignFromPivot, bool EnableFade);
