using Mobbi.CrossPromo;
using Quillmark.Crosspromo;
using Quillmark.CrossPromoUI;

namespace Toybox.Framework.Tests;

public sealed class CrossPromotionTextTests
{
    public CrossPromotionTextTests()
    {
        World.Start();
        Assets.Register("Texts/English", () => """{ "CrossPromo/more_from": "More", "CrossPromo/title_paperzoo": "Paper Zoo" }""");
    }

    [Fact]
    public void Known_apps_have_translated_names()
    {
        var texts = new StandardLocalizationService();
        Assert.Equal("More", texts.GetLocalizedText(ILocalizationService.LocalizationKey.MoreFrom));
        Assert.Equal("", texts.GetLocalizedText((ILocalizationService.LocalizationKey)9));
        Assert.Equal("Paper Zoo", texts.GetLocalizedProductName(new Product("Zoo", "quillmark.paperzoo.home")));
        Assert.Equal("Other", texts.GetLocalizedProductName(new Product("Other", "Quillmark.PaperZoo")));
    }
}
