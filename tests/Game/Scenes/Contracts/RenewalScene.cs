using Game.Testing;

namespace Tests.Visual;

/// <summary>A renewal with his own club: the time runs out, he asks again and shakes hands.</summary>
sealed class RenewalScene : MatchDayScene
{
    static Contract Signed => ProgressionMNG.Instance.Contract;
    static float Coach => RelacionesMNG.Instance.getRelacionByName(RelacionesMNG.COACH);

    static Tone? Tint(string hand) => Haggler.Running!.Find<Widget>(hand).Tint;

    protected override void Steps()
    {
        StartAtHome();
        Career.RaiseToLevel(8);
        Settings.Set(PlayerPrefKeys.FIRST_HANDSHAKE, 1);
        Player.UserProfileData.SkinColor = "color3";
        var before = Signed.CurrentTerms;
        Tap("Button_Career");
        Seconds(1);
        TapAndWait("Base_Row_Renew/Button_Renew");
        Check("asking has cost a try and begun the wait",
            () => Player is { NegotiationRetriesRemaining: 2, FixturesNegotiationRemaining: >= 6 and <= 9 });
        Check("his hand has the colour of his skin", () => Tint("Arm_User/HandShake") is { First.Red: < 150 } && Tint("Arm_Offer/HandShake") is null);
        PicturesInBothShapes("table");
        Expect(Texts.Get("K_HandShake_Tuto01"));
        PicturesInBothShapes("how to begin");

        Step("he waits until the time is up");
        Until("the result is on paper",
            () => Sight.PlaceOf("Panel_NewContract/Container_Base/Button_Renew") is not null, atMostSeconds: 30);
        Seconds(0.5f);
        Check("he reads that there is no better offer", () => Sight.PlaceOf(Texts.Get("K_Contract_NoGain")) is not null);
        PicturesInBothShapes("no better offer");
        var coach = Coach;
        Tap("Container_Base/Button_Renew");
        Until("the hands move again", () => Haggler.Running!.IsOpen);
        Check("another try costs 20 with the coach", () => Coach == coach - 20);

        Step("he lures the other hand over");
        var table = Haggler.Running!;
        var wasTaken = false;
        Haggler.Play(Running, greed: 0.7f, eachFrame: () =>
        {
            if (!wasTaken && (wasTaken = table.Negotiator.Generosity > 0.4f)) Picture("luring");
        });
        var shown = table.Find<Label>("Data_Negotiation/Base_Row_Salary/Label_Salary_Offer").Text;
        Seconds(0.6f);
        PicturesInBothShapes("handshake");
        Expect("Container_Base/Button_Accept");
        Seconds(0.5f);
        PicturesInBothShapes("result");
        TapAndWait("Container_Base/Button_Accept");
        Check("he earns what was shown, which is more", () => $"{Signed.CurrentSalary}" == shown && Signed.CurrentSalary > before.Salary);
        Check("the table is gone", () => Haggler.Running is null);
        Career.Settle();
        Career.Restart(isKilled: true);
        Check("the account has it", () => $"{Signed.CurrentSalary}" == shown);
    }
}
