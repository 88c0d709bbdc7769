using Mobbi;

namespace Toybox.Game.Tests;

public sealed class VacuumTests : IDisposable
{
    public VacuumTests() => AppSetup.Initialise();

    public void Dispose() => World.End();

    [Theory]
    [InlineData("CreativeBuilding/Free")]
    [InlineData("FestiveFun/Room")]
    [InlineData("HomeDecorating/Kitchen")]
    [InlineData("HomeSweetHome/Garden")]
    [InlineData("UnderTheSea/Creature")]
    public void What_clears_a_whole_building_is_as_high_up_as_the_way_home_where_no_hand_rests(string place)
    {
        PlaySession.Open(PlaySet.EntrySceneFor(place)).Run(3);
        var vacuum = Scenes.FindObject("Vacuum")!.Get<UiRect>()!;
        for (int y = 0; y < Screen.Height * .8f; y += 10)
            for (int x = 0; x < Screen.Width; x += 10)
                Assert.False(vacuum.Contains(new(x, y)), $"It is at {x}, {y}.");
    }
}
