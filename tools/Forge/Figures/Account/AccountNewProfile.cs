/*
 * Times the start of a new career on a temporary desk, as a median in milliseconds.
 */
using Forge.Accounts;

namespace Forge.Figures;

sealed class AccountNewProfile : Figure
{
    public override string Name => "account service: a new profile";
    public override string Budget => "50 ms";

    public override string Measure() => TemporaryDesk.Use(desk => $"{Median(desk.StartCareer):0.0} ms");
}
