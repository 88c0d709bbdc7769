using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class StationTests : StationTestBase
{
    [Fact]
    public void Station_reports_arriving_characters()
    {
        var cabin = CreateCabin();
        cabin.OnCharacterArrive += (station, guest) => events.Add($"{guest.Name} is at {station.Name}");

        new SceneObject(name: "Anna").Add<Guest>().GoToStation(cabin);

        Assert.Equal("Anna is at Cabin", TakeEvents());
    }

    [Fact]
    public void Station_without_a_peg_does_not_accept_items()
    {
        var cabin = CreateCabin();
        cabin.OnItemAssign += (station, item) => events.Add($"{item.Name} is on {station.Name}");
        var teddy = TestTeddy.CreateTeddy(3);

        cabin.AssignItem(teddy.Object);

        Assert.Equal("", TakeEvents());
        Assert.Null(teddy.Transform.Parent);
    }

    [Fact]
    public void Assigned_item_moves_from_its_peg_to_that_of_the_station()
    {
        var cabin = CreateCabinWithPeg();
        var teddy = TestTeddy.CreateTeddy(3);
        var shelf = new SceneObject(name: "Shelf").Add<BaseSnapPeg>();
        shelf.Attach(teddy);

        cabin.AssignItem(teddy.Object);

        Assert.Same(teddy, cabin.StationPeg!.AttachedItem);
        Assert.Same(cabin.StationPeg, teddy.SnapHole!.AttachedPeg);
        Assert.Null(shelf.AttachedItem);
        Assert.Equal(new(0, 1, 0), teddy.Transform.Position);
        Assert.Equal(90, teddy.Transform.EulerAngles.Y, .01f);
        Assert.Equal("Teddy is on Cabin", TakeEvents());
    }

    [Fact]
    public void Assigned_object_that_cannot_snap_to_a_peg_becomes_its_child()
    {
        var cabin = CreateCabinWithPeg();
        var stone = new SceneObject(name: "Stone");

        cabin.AssignItem(stone);

        Assert.Same(cabin.StationPeg!.Transform, stone.Transform.Parent);
        Assert.Equal("Stone is on Cabin", TakeEvents());
    }

    Cabin CreateCabinWithPeg()
    {
        var cabin = CreateCabin();
        cabin.OnItemAssign += (station, item) => events.Add($"{item.Name} is on {station.Name}");
        cabin.StationPeg = cabin.Object.AddChild("Peg", new(0, 1, 0), new(0, 90, 0)).Add<BaseSnapPeg>();
        return cabin;
    }

    sealed class Guest : ComplexCharacter
    {
        public override void GoToStation(Station station) => station.CharacterReachedFloorMark(this);
    }
}
