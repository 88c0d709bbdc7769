using Quillmark.Vantaro;

namespace Toybox.Framework.Tests;

public sealed class SeasonTests
{
    static readonly VantaroSeasonSO year = new()
    {
        seasons =
        [
            new(Seasons.Christmas, new(day: 1, month: 12), new(day: 6, month: 1)),
            new(Seasons.Easter, new(day: 20, month: 3), new(day: 20, month: 3)),
            new(Seasons.MayFlowers, new(day: 10, month: 5), new(day: 20, month: 5)),
            new(Seasons.Summer, new(day: 1, month: 5), new(day: 15, month: 5)),
        ],
    };

    [Theory]
    [InlineData(12, 31)]
    [InlineData(1, 6)]
    public void Season_can_extend_into_the_next_year(int month, int day) => Assert.Equal(Seasons.Christmas, GetSeason(month, day));

    [Fact]
    public void Season_can_last_a_single_day()
    {
        Assert.Equal(Seasons.Normal, GetSeason(month: 3, day: 19));
        Assert.Equal(Seasons.Easter, GetSeason(month: 3, day: 20));
    }

    [Theory]
    [InlineData(1, 7)]
    [InlineData(2, 29)]
    public void Day_between_two_seasons_is_normal(int month, int day) => Assert.Equal(Seasons.Normal, GetSeason(month, day));

    [Fact]
    public void Season_that_begins_first_replaces_others_until_its_end()
    {
        Assert.Equal(Seasons.Summer, GetSeason(month: 5, day: 12));
        Assert.Equal(Seasons.MayFlowers, GetSeason(month: 5, day: 16));
    }

    [Fact]
    public void Seasonal_object_is_active_only_in_its_seasons()
    {
        World.Start();
        var lookup = new VantaroSeasonSO { defaultSeason = Seasons.Halloween };
        new SceneObject().Add<VantaroSeasonManager>(manager => manager.vantaroSeasonLookupSO = lookup);
        var pumpkin = new SceneObject().Add<SeasonalObject>(static item => item.seasonsActive = [Seasons.Summer, Seasons.Halloween]);
        var objectWithoutSeason = new SceneObject().Add<SeasonalObject>();

        Assert.Equal(Seasons.Halloween, VantaroSeasonManager.currentSeason);
        Assert.True(pumpkin.Object.IsActive);
        Assert.False(objectWithoutSeason.Object.IsActive);
    }

    [Fact]
    public void Icon_matches_the_season()
    {
        Texture normalIcon = Texture.FromPixels(width: 1, height: 1, new byte[4]);
        Texture halloweenIcon = Texture.FromPixels(width: 1, height: 1, new byte[4]);
        var icons = new VantaroCarouselIconSO { icons = [new(halloweenIcon, Seasons.Halloween), new(normalIcon, Seasons.Normal)],
            normalIconIndex = 1 };
        Assert.Equal(halloweenIcon, icons.GetIconForSeason(Seasons.Halloween));
        Assert.Equal(normalIcon, icons.GetIconForSeason(Seasons.Easter));
    }

    static Seasons GetSeason(int month, int day) => year.GetSeasonForDate(new DateTime(2024, month, day, 23, 0, 0));
}
