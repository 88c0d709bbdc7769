using Mobbi;
using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

public sealed class FreeBuildingTests
{
    readonly PlaySession play;

    public FreeBuildingTests()
    {
        CreativeBuildingSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor(CreativeBuildingSet.FreeName)).Run(2);
    }

    [Theory]
    [InlineData(-14)]
    // Below the menu, and beside the picture.
    [InlineData(7)]
    [InlineData(14)]
    public void Whoever_was_left_out_of_reach_walks_back_to_where_a_finger_finds_him(float x)
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        foreach (var somebody in building.onlookers)
            somebody.Transform.Position = somebody.Transform.Position with { X = x };
        play.Run(14);
        foreach (var somebody in building.onlookers)
        {
            var centre = Camera.Main!.ToScreen(somebody.Transform.Position.Add(y: .7f)).AsVector2();
            Assert.Same(somebody.Object, Pointers.ListenerAbove<IPointerListener>(Pointers.HitsAt(centre)[0].Object));
        }
    }

    [Fact]
    public void Bricks_that_are_tapped_in_the_menu_lie_all_along_the_base_and_not_in_one_heap()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        Tap(4);
        Assert.All(building.LooseBricks, static brick => Assert.InRange(brick.Transform.Position.Y, -.1f, .1f));
        Tap(8);
        var places = building.LooseBricks.ConvertAll(static brick => brick.Transform.Position);
        Assert.InRange(places.Max(static position => position.X) - places.Min(static position => position.X), 4, 14);
        Assert.All(places, static position => Assert.True(position.Y < 4));

        void Tap(int bricks)
        {
            for (int i = 0; i < bricks; i++) play.Tap(building.menu.brickUIElements[i % 3].Name).Run(.6f);
            play.Run(3);
        }
    }

    [Fact]
    public void What_was_built_still_stands_when_the_child_has_been_home()
    {
        var building = Scenes.FindFirst<FreeBuilding>()!;
        play.Drag("Eye in the menu", new Vector3(-5, building.AnchoredKiroBricks[0].pegs[0].Position.Y, 0)).Run(1);
        // The one with a number.
        building.menu.brickUIElements[^1].OnTap();
        play.Run(3);
        building.LooseBricks[0].SnapBrick();
        var built = Look();
        Assert.Contains(built, static brick => brick.Print is not null);
        Scenes.Load(CreativeBuildingSet.PuzzlesName);
        play.Run(2);
        Scenes.Load(CreativeBuildingSet.FreeName);
        play.Run(2);
        Assert.Equal(built, Look());

        static HashSet<(string, Tint, Texture? Print, Vector3)> Look() => [.. Scenes.FindFirst<FreeBuilding>()!.AnchoredKiroBricks
            .Select(static brick => (brick.Name, brick.Require<KiroPlasticMaterial>().Color,
                brick.Require<Renderer>().SharedMaterial?.Properties.Texture(Surface.Decal), brick.Transform.Position))];
    }
}
