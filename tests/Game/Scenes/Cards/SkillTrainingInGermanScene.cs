/*
 * Repeats the inherited training steps with the texts in German.
 */
namespace Tests.Visual;

sealed class SkillTrainingInGermanScene : SkillTrainingScene
{
    protected override string Language => "German";
}
