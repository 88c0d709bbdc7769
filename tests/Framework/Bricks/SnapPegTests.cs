using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SnapPegTests
{
    sealed class Rider : Human
    {
        public string events = "";

        public override void SetSitPoseActive(bool isSitting) => events += isSitting ? "sits " : "stands ";
    }

    sealed class AlwaysOpen : BaseSnapPeg
    {
        public override bool IsAvailable => true;
    }

    readonly Animal horse;
    readonly BaseSnapPeg saddle;
    readonly Rider rider;

    public SnapPegTests()
    {
        World.Start();
        horse = new SceneObject("Horse").Add<Animal>();
        saddle = horse.Object.AddChild("Saddle", new(0, 2, 0)).Add<BaseSnapPeg>(peg => peg.IsMountPegForHuman = true);
        rider = new SceneObject("Rider").Add<Rider>();
    }

    [Theory]
    [InlineData(true, "sits stands ")]
    [InlineData(false, "")]
    public void People_sit_down_when_they_are_dragged_onto_a_seat(bool isSeat, string told)
    {
        saddle.IsSitPegForHuman = isSeat;
        foreach (ISnappable item in new ISnappable[] { rider, horse })
        {
            saddle.AnimalDragAttached(item);
            saddle.AnimalDragDetached(item);
        }
        Assert.Equal(told, rider.events);
    }

    [Fact]
    public void A_seat_that_is_switched_off_takes_nobody()
    {
        Assert.True(saddle.IsAvailable);
        horse.Object.IsActive = false;
        Assert.False(saddle.IsAvailable || saddle.IsAvailableAndUnoccupied);
    }

    [Fact]
    public void Let_go_on_an_animals_back_they_ride_until_they_are_dragged_off_it()
    {
        saddle.AnimalAttachedReleased(rider);
        Assert.Same(rider, horse.MountedHuman);
        Assert.Same(saddle.Transform, rider.Transform.Parent);

        var elsewhere = new SceneObject("Bed").Add<BaseSnapPeg>(peg => peg.IsMountPegForHuman = true);
        elsewhere.AnimalDragDetached(rider);
        Assert.Same(rider, horse.MountedHuman);
        saddle.AnimalDragDetached(rider);
        Assert.Null(horse.MountedHuman);
        Assert.Null(rider.Transform.Parent);
    }

    [Fact]
    public void A_peg_knows_what_sits_on_it_as_long_as_that_lives()
    {
        saddle.Attach(rider);
        Assert.Same(rider, saddle.AttachedItemAsHuman);
        Assert.Same(rider, saddle.AttachedItemAsAnimal);
        Assert.True(saddle is { IsAvailable: true, IsAvailableAndUnoccupied: false });
        rider.Object.DestroyNow();
        Assert.True(saddle is { AttachedItem: null, AttachedItemAsHuman: null, IsAvailableAndUnoccupied: true });

        saddle.Attach(new Stranger());
        Assert.Null(saddle.AttachedItem);

        var open = new SceneObject("Open").Add<AlwaysOpen>();
        open.SetAvailable(false);
        Assert.True(open is { IsAvailable: true, IsAvailableAndUnoccupied: false });
    }

    [Fact]
    public void Somebody_sits_on_the_peg_that_took_him_last_whichever_is_kept_for_him_and_on_none_that_is_gone()
    {
        rider.SnapHole = rider.Object.AddChild("Hole").Add<BaseSnapHole>();
        BaseSnapPeg bench = new SceneObject("Bench").Add<BaseSnapPeg>();
        BaseSnapPeg next = new SceneObject("Next").Add<BaseSnapPeg>();
        saddle.Attach(rider);
        bench.Attach(rider);
        next.ReserveFor(rider);
        Assert.Same(bench, rider.Seat);
        Assert.True(saddle.IsAvailableAndUnoccupied && !next.IsAvailableAndUnoccupied);
        bench.Object.DestroyNow();
        Assert.Null(rider.Seat);
    }

    [Fact]
    public void It_tells_what_has_been_put_there_for_good()
    {
        SceneObject? assigned = null;
        saddle.OnItemAssign += sceneObject => assigned = sceneObject;
        saddle.AssignSnappableItem(rider);
        Assert.Same(rider.Object, assigned);
    }

    /// <summary>Not part of any scene.</summary>
    sealed class Stranger : ISnappable
    {
        public Transform transform => null!;

        public BaseSnapHole? SnapHole => null;
    }
}
