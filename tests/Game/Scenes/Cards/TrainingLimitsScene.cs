/*
 * Trains power with no gems at hand, ending each round with a video, until the trainer's limit
 * blocks it. Begin starts a round and waits for the popup to follow, and the loop in Steps repeats
 * this up to the limit. The final limit is reached by raising the skill directly on the account,
 * after which the game has to fetch its skills to learn of it.
 */
using Tests.Economy;
using static Game.Match.Core.SCTypes;

namespace Tests.Visual;

/// <summary>Without gems a training is finished by a video, until the trainer, and then anybody, has nothing more to teach.</summary>
sealed class TrainingLimitsScene : TrainingPageScene
{
    const string Train = "Available_InProcess/Button_Train", Video = "Button_Watch_Video_Small";

    static SkillsMNG Skills => SkillsMNG.Instance;
    static TrainingState State => Skills.GetState(TrainingType.Potencia);

    protected override void Steps()
    {
        StartOnPage();
        // Gives minus what he owns, which leaves exactly 0 gems.
        Career.Give(coins: 5000, gems: -Player.Gems);
        TapAndWait("Container_Skill_Power/States_No_Training/Button_Train");
        var power = Skills.Power;
        Begin();
        TapAndWait("Button_Video_Gems_Small");
        TapAndWait("OK");
        TapAndWait(Video);
        // One second is too short for the video, so closing it now must not finish the training.
        Seconds(1);
        TapAndWait("SponsorSpot/Button_Close");
        Check("neither missing gems nor half a video finish it", () => State == TrainingState.InProcess && Skills.Power == power);

        // Goes up in step with the skill and so ends at the trainer's limit, which the check after
        // the restart compares with the account.
        for (; power < Skills.GetMaxTrainingLevelByTrainer(); power++)
        {
            // On the first pass a training is still running from the failed tries above, so a new
            // one is begun only where one is available.
            if (State == TrainingState.Available) Begin();
            Tap(Video);
            Until("the video has finished it", () => Skills.Power == power + 1);
            Seconds(3);
        }
        Expect("Block_Trainer");
        PicturesInBothShapes("trainer");
        Career.Restart(isKilled: true);
        Check("the account agrees", () => Skills.Power == power && State == TrainingState.BlockTrainer);

        // Adding the whole maximum is enough to get to the top from any level he may have.
        Career.Call("UpdateSkill", new { op = "add", skill = "Power", amount = SkillsMNG.MAX_SKILL });
        Player.FetchSkills(null);
        TapAndWait("Container_Resp/Button_Training");
        TapAndWait("Container_Skill_Power/States_No_Training/Button_Train");
        Expect(Texts.Get("K_TrainingUnavailable_Complete"));
        PicturesInBothShapes("complete");
    }

    void Begin()
    {
        Tap(Train);
        Seconds(2);
    }
}
