using Mobbi;

namespace Toybox.Toys.Tests;

/// <summary>Tests for character behaviour with the real models and animations, at both model scales.</summary>
public sealed class CharacterTaskTests
{
    [Theory]
    [InlineData(CharacterKind.Person, 1)]
    [InlineData(CharacterKind.Person, .5f)]
    [InlineData(CharacterKind.Animal, .5f)]
    [InlineData(CharacterKind.DraggedPerson, 1)]
    [InlineData(CharacterKind.DraggedPerson, .5f)]
    public void Character_walks_to_a_seat_eats_and_leaves(CharacterKind kind, float toyScale)
    {
        World.Start();
        var yard = new CharacterYard(toyScale, kind);
        Scenes.Open(yard);
        World.Simulate(.1f);
        var figure = yard.figure;
        bool hasEatenOnSeat = false;
        bool isDone = false;
        figure.animator!.EventReached += animationEvent => hasEatenOnSeat |= animationEvent == "Eaten" && figure.Seat == yard.seat;

        figure.StartTask(EatOnSeat);
        for (float time = 0; time < 12 && figure.IsBusy; time += Time.FrameSeconds)
        {
            World.Step();
            Assert.Equal(toyScale, figure.Transform.Scale.Y, .001f);
            Assert.InRange(figure.Transform.Position.Y, 0, 1.7f * toyScale);
        }
        World.Simulate(.5f);

        Assert.True(hasEatenOnSeat);
        Assert.True(isDone);
        Assert.True(figure.IsIdle());
        Assert.Equal(new(-1, 0, 0), figure.Transform.Position);
        Assert.Null(yard.seat.AttachedItem);

        IEnumerator<Wait> EatOnSeat(CharacterTask task)
        {
            yield return task.GoTo(new(1, 0, 0));
            yield return task.HopOnto(yard.seat);
            yield return task.PlayAnimation("Eat");
            yield return task.GoTo(new(-1, 0, 0));
            yield return task.TurnTo(Camera.Main!.Transform);
            isDone = true;
        }
    }
}
