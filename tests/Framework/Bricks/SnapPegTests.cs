using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SnapPegTests
{
    readonly Animal horse;
    readonly BaseSnapPeg saddle;
    readonly Rider rider;

    public SnapPegTests()
    {
        World.Start();
        horse = new SceneObject(name: "Horse").Add<Animal>();
        saddle = horse.Object.AddChild("Saddle", new(0, 2, 0)).Add<BaseSnapPeg>(peg => peg.IsMountPegForHuman = true);
        rider = new SceneObject(name: "Rider").Add<Rider>();
    }

    [Fact]
    public void Human_sits_while_it_is_attached_to_a_seat()
    {
        saddle.IsSitPegForHuman = true;

        AttachAndDetach(rider);

        Assert.Equal(["sits", "stands"], rider.events);
    }

    [Fact]
    public void Human_does_not_sit_on_other_pegs()
    {
        saddle.IsSitPegForHuman = false;

        AttachAndDetach(rider);
        AttachAndDetach(horse);

        Assert.Empty(rider.events);
    }

    [Fact]
    public void Animal_can_be_attached_to_a_seat()
    {
        saddle.IsSitPegForHuman = true;

        AttachAndDetach(horse);

        Assert.Empty(rider.events);
    }

    [Fact]
    public void Deactivated_peg_is_not_available()
    {
        Assert.True(saddle.IsAvailable);
        horse.Object.IsActive = false;
        Assert.False(saddle.IsAvailable);
        Assert.False(saddle.IsAvailableAndUnoccupied);
    }

    [Fact]
    public void Human_that_is_released_on_an_animal_rides_until_it_is_dragged_off()
    {
        saddle.AnimalAttachedReleased(rider);
        Assert.Same(rider, horse.MountedHuman);
        Assert.Same(saddle.Transform, rider.Transform.Parent);

        var otherPeg = new SceneObject(name: "Bed").Add<BaseSnapPeg>(peg => peg.IsMountPegForHuman = true);
        otherPeg.AnimalDragDetached(rider);
        Assert.Same(rider, horse.MountedHuman);

        saddle.AnimalDragDetached(rider);
        Assert.Null(horse.MountedHuman);
        Assert.Null(rider.Transform.Parent);
    }

    [Fact]
    public void Peg_keeps_its_item_until_the_item_is_destroyed()
    {
        saddle.Attach(rider);
        Assert.Same(rider, saddle.AttachedItemAsHuman);
        Assert.Same(rider, saddle.AttachedItemAsAnimal);
        Assert.True(saddle is { IsAvailable: true, IsAvailableAndUnoccupied: false });

        rider.Object.DestroyNow();
        Assert.True(saddle is { AttachedItem: null, AttachedItemAsHuman: null, IsAvailableAndUnoccupied: true });
    }

    [Fact]
    public void Item_without_a_transform_cannot_be_attached()
    {
        saddle.Attach(new ItemWithoutScene());

        Assert.Null(saddle.AttachedItem);
    }

    [Fact]
    public void Peg_that_was_made_unavailable_does_not_count_as_unoccupied()
    {
        var alwaysOpen = new SceneObject(name: "Open").Add<AlwaysOpen>();
        alwaysOpen.SetAvailable(false);
        Assert.True(alwaysOpen is { IsAvailable: true, IsAvailableAndUnoccupied: false });
    }

    [Fact]
    public void Seat_is_the_peg_that_attached_the_character_last_until_it_is_destroyed()
    {
        rider.SnapHole = rider.Object.AddChild("Hole").Add<BaseSnapHole>();
        BaseSnapPeg bench = new SceneObject(name: "Bench").Add<BaseSnapPeg>();
        BaseSnapPeg next = new SceneObject(name: "Next").Add<BaseSnapPeg>();

        saddle.Attach(rider);
        bench.Attach(rider);
        next.ReserveFor(rider);
        Assert.Same(bench, rider.Seat);
        Assert.True(saddle.IsAvailableAndUnoccupied);
        Assert.False(next.IsAvailableAndUnoccupied);

        bench.Object.DestroyNow();
        Assert.Null(rider.Seat);
    }

    [Fact]
    public void Peg_raises_an_event_when_an_item_is_assigned()
    {
        SceneObject? assigned = null;
        saddle.OnItemAssign += sceneObject => assigned = sceneObject;
        saddle.AssignSnappableItem(rider);
        Assert.Same(rider.Object, assigned);
    }

    void AttachAndDetach(ISnappable item)
    {
        saddle.AnimalDragAttached(item);
        saddle.AnimalDragDetached(item);
    }

    sealed class Rider : Human
    {
        public readonly List<string> events = [];

        public override void SetSitPoseActive(bool isSitting) => events.Add(isSitting ? "sits" : "stands");
    }

    sealed class AlwaysOpen : BaseSnapPeg
    {
        public override bool IsAvailable => true;
    }

    /// <summary>Snappable test item without a transform.</summary>
    sealed class ItemWithoutScene : ISnappable
    {
        public Transform transform => null!;

        public BaseSnapHole? SnapHole => null;
    }
}
