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
    public void Vacuum_cleaner_button_is_at_the_top_of_the_screen(string scene)
    {
        PlaySession.Open(PlaySet.PrepareEntryScene(scene)).Wait(3);
        var vacuum = Scenes.FindObject("Vacuum")!.Get<UiRect>()!;
        for (int y = 0; y < Screen.Height * .8f; y += 10)
            for (int x = 0; x < Screen.Width; x += 10)
                Assert.False(vacuum.Contains(new(x, y)), $"The button covers the pixel {x}, {y}.");
    }
}
