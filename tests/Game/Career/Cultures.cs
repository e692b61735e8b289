using System.Globalization;

namespace Tests.Career;

static class Cultures
{
    /// <summary>The numbers and dates of es-ES, also on a machine that knows no cultures.</summary>
    public static CultureInfo Spanish => new("")
    {
        NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." },
        DateTimeFormat = { ShortDatePattern = "dd/MM/yyyy" },
    };
}
