using Mobbi;
using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

public sealed class FreeBuildingTests
{
    readonly Play play;

    public FreeBuildingTests()
    {
        CreativeBuildingSet.Register();
        play = Play.Open(PlaySet.WayTo(CreativeBuildingSet.FreeName)).Run(2);
    }

    [Theory]
    [InlineData(-14)]
    // Below the menu, and beside the picture.
    [InlineData(7)]
    [InlineData(14)]
    public void Whoever_was_left_out_of_reach_walks_back_to_where_a_finger_finds_him(float x)
    {
        var building = Scenes.First<FreeBuilding>()!;
        foreach (var somebody in building.onlookers)
            somebody.Transform.Position = somebody.Transform.Position with { X = x };
        play.Run(14);
        foreach (var somebody in building.onlookers)
        {
            var middle = Camera.Main!.ToScreen(somebody.Transform.Position.Add(y: .7f)).AsVector2();
            Assert.Same(somebody.Object, Pointers.ListenerAbove<IPointerListener>(Pointers.HitsAt(middle)[0].Object));
        }
    }

    [Fact]
    public void However_often_the_menu_is_tapped_the_bricks_become_no_heap()
    {
        var building = Scenes.First<FreeBuilding>()!;
        for (int i = 0; i < 25; i++) play.Tap(building.menu.brickUIElements[i % 3].Name).Run(.6f);
        play.Run(3);
        Assert.InRange(building.LooseBricks.Count, 5, 10);
        Assert.All(building.LooseBricks, static brick => Assert.True(brick.Transform.Position.Y < 6));
    }

    [Fact]
    public void Two_people_do_not_sit_in_each_other()
    {
        var building = Scenes.First<FreeBuilding>()!;
        var people = building.onlookers.OfType<HumanBrick>().ToList();
        float place = building.SnapPegsForHuman.Min(static seat => seat.Transform.Position.X);
        foreach (var (person, x) in people.Zip([place, place + Grid.Pitch]))
            play.Drag(person.Name, new Vector3(x, 2, 0)).Run(2);
        Assert.All(people, static person => Assert.NotNull(person.SnapPeg));
        Assert.True(MathF.Abs(people[0].Transform.Position.X - people[1].Transform.Position.X) > 1.5f * Grid.Pitch);
    }
}
