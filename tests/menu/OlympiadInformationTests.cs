/*
 * Opens the olympiad's prize page and looks for the texts of its bands, from a single place
 * through a range to an open end, and for the prizes named with them.
 */
using Game.Menu;
using Workbench.Gallery;

namespace Tests.Menu;

public sealed class OlympiadInformationTests : MenuTest
{
    [Fact]
    public void Each_band_names_its_places_and_prizes_and_a_later_table_adds_no_rows()
    {
        Open(new OlympiadPrizesPage());
        var texts = Views.Texts;
        Assert.All(["PLACE\n#1", "PLACE\n#2-3", "PLACE\n#51+", "60 000 GOLD", "HERO STATUS", "GOLDEN GLOW", "VIP ACCOUNT (WEEK)"],
            (string text) => Assert.Contains(text, texts));

        Find<OlympiadInformationBehaviour>().Initialize([new() { StartPlace = 7, EndPlace = 7 }]);
        Assert.DoesNotContain("PLACE7", Views.Texts);
    }
}
