namespace Game.Ui.Competition;

/// <summary>Fills one team's line of a table.</summary>
static class TeamRow
{
    const string OwnPlace = "#6F85FFFF", EveryOther = "#FFFFFFFF", Climbed = "#11AB18FF", Dropped = "#AB1111FF";
    const string FirstBand = "#3756FFFF", SecondBand = "#FBC63BFF", ThirdBand = Dropped;

    public static void Fill(Widget row, EquipoBase team, DatosClasificacion figures, int position, PromotionColor band, bool isOwn)
    {
        row.Find<Label>("Label_Team").Text = team.ShownName;
        row.Find<Picture>("Sprite_Tshirt").ShowShirtOf(team);
        Write("Label_Order", position);
        Write("Label_Pts", figures.Puntos);
        Write("Label_PJ", figures.PartidosJugados);
        Write("Label_PG", figures.PartidosGanados);
        Write("Label_PE", figures.PartidosEmpatados);
        Write("Label_PP", figures.PartidosPerdidos);
        Write("Label_GF", figures.GolesFavor);
        Write("Label_GC", figures.GolesContra);
        Write("Label_DG", figures.GolesFavor - figures.GolesContra);
        ShowMove(row, figures.DiferenciaPosicion);
        ShowBand(row.Find<Widget>("Base_Square_Fill_03"), band);
        if (isOwn) row.Find<Widget>("Base_Square_Fill_01").Ground = Colors.GetColor(OwnPlace);
        if (isOwn || position % 2 == 0)
            row.Find<Widget>("Base_Square_Fill_02").Ground = Colors.GetColor(isOwn ? MatchRow.OwnTeam : EveryOther);

        void Write(string label, int number) => row.Find<Label>(label).Text = $"{number}";
    }

    static void ShowMove(Widget row, int places)
    {
        var arrow = row.Find<Widget>("Spr_Arrow_Green");
        var label = row.Find<Label>("Label_Team_Upgrade");
        arrow.Active = label.Active = places != 0;
        label.Text = $"{places}";
        arrow.Scale = new(1, places < 0 ? -1 : 1, 1);
        arrow.Tint = Colors.GetColor(places < 0 ? Dropped : Climbed);
    }

    static void ShowBand(Widget mark, PromotionColor band)
    {
        mark.Active = band != PromotionColor.None;
        mark.Ground = Colors.GetColor(band switch
        {
            PromotionColor.FirstGroup => FirstBand,
            PromotionColor.SecondGroup => SecondBand,
            _ => ThirdBand,
        });
    }
}
