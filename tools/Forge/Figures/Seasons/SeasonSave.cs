using Forge.World;

namespace Forge.Figures;

sealed class SeasonSave : SeasonFigure
{
    public override string Name => "seasons: a save, in the frame and beside it";
    public override string Budget => "writing is off the frame";

    protected override string MeasureCareer()
    {
        List<double> inFrame = [], beside = [];
        while (inFrame.Count < 21)
        {
            HiddenCareer.Step();
            Routine save = null!;
            inFrame.Add(MillisecondsOf(() => save = HiddenCareer.Manager.Run(HiddenCareer.Manager.SaveData())));
            beside.Add(MillisecondsOf(() => HiddenCareer.Await(save)));
        }
        return $"{MiddleOf(inFrame):0.0} ms and {MiddleOf(beside):0} ms";
    }
}
