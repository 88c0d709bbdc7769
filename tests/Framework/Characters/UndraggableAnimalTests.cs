using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class UndraggableAnimalTests : AnimalFixture
{
    [Theory]
    [InlineData(.2f, .1f, 1)]
    [InlineData(.2f, .8f, 1)]
    [InlineData(2, .1f, 0)]
    public void Only_a_short_drag_taps_an_animal_that_cannot_be_dragged(float distance, float seconds, int expectedTaps)
    {
        var statue = TestCharacters.Add<Statue>("Statue");

        play.Touch("Statue").MoveBy(distance, seconds: seconds).Lift();

        Assert.Equal(expectedTaps, statue.taps);
    }

    [Fact]
    public void Drag_from_an_animal_that_cannot_be_dragged_takes_the_animal_right_beside_it()
    {
        const float StatueLeftEdge = .51f;
        var pony = AddPony();
        var statue = TestCharacters.Add<Statue>("Statue", x: 1);

        var finger = play.Touch(StatueLeftEdge, y: .5f).MoveBy(x: -2, seconds: .2f);
        Assert.True(pony.IsDragged);

        finger.Lift();
        Assert.Equal(0, statue.taps);
    }

    [Fact]
    public void Animal_stays_in_place_if_the_finger_does_not_hit_its_dragging_plane()
    {
        var ghost = TestCharacters.Add<Ghost>("Ghost", x: 3);
        play.Touch("Ghost").MoveBy(x: -2);
        Assert.Equal(3, ghost.Transform.Position.X);
    }

    /// <summary>Test animal that cannot be dragged, because its dragging plane is behind the camera.</summary>
    sealed class Ghost : Animal
    {
        public override Plane GetDraggingPlane() => new(-Vector3.UnitZ, -99);
    }

    /// <summary>Test animal that can be tapped but not dragged.</summary>
    sealed class Statue : Animal
    {
        public int taps;

        public override bool CanBeDragged => false;

        public override void OnTap(PointerEvent eventData) => taps++;
    }
}
