using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CharacterTaskTests
{
    /// <summary>Types of characters that move in different ways.</summary>
    public enum Kind
    {
        Human,
        Walker,
        Draggable,
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    public static TheoryData<Kind, float> KindsAndSizes => new()
    {
        { Kind.Human, 1 }, { Kind.Human, .5f },
        { Kind.Walker, 1 }, { Kind.Walker, .5f },
        { Kind.Draggable, 1 }, { Kind.Draggable, .5f },
    };

    [Theory]
    [MemberData(nameof(KindsAndSizes))]
    public void Task_leads_a_character_to_its_reserved_seat(Kind kind, float size)
    {
        var figure = AddFigure(kind, size);
        var chair = TestCharacters.CreateChair();
        var other = TestCharacters.Add<Human>("Other", -4);
        var task = figure.StartTask(task => TakeSeat(task, chair));

        play.Wait(.3f);
        Assert.False(other.TryReserve(chair));

        play.WaitUntil(() => !task.IsRunning, timeout: 8);
        Assert.Same(chair, figure.Seat);
        Assert.Same(figure, chair.AttachedItem);
        Assert.Equal(chair.Transform.Position, figure.Transform.Position);
        Assert.Equal(size, figure.Transform.Scale.Y, .001f);
        Assert.True(figure.animator!.IsInState("Sit"));
    }

    [Theory]
    [MemberData(nameof(KindsAndSizes))]
    public void Character_that_is_let_go_leaves_its_seat(Kind kind, float size)
    {
        var figure = AddFigure(kind, size);
        var chair = TestCharacters.CreateChair();
        var task = figure.StartTask(task => TakeSeat(task, chair));
        play.WaitUntil(() => !task.IsRunning, timeout: 8);

        figure.LetGo();
        play.Wait(1);

        Assert.Null(chair.AttachedItem);
        Assert.Equal(0, figure.Transform.Position.Y);
        Assert.False(figure.animator!.IsInState("Sit"));
    }

    [Theory]
    [MemberData(nameof(KindsAndSizes))]
    public void Drag_at_any_moment_of_a_task_frees_the_seat_and_ends_with_the_character_on_its_feet(Kind kind, float size)
    {
        var figure = AddFigure(kind, size);
        var chair = TestCharacters.CreateChair();
        var faults = new List<string>();

        for (float moment = .1f; moment < 3.2f; moment += .15f)
        {
            if (FindFaultOfDrag(figure, chair, moment) is { } fault) faults.Add($"{moment:F2} s: {fault}");
        }

        Assert.Empty(faults);
    }

    [Fact]
    public void Task_that_is_stopped_during_a_hop_frees_the_other_pegs_and_the_character_still_lands()
    {
        var figure = AddFigure(Kind.Human, size: 1);
        var chair = TestCharacters.CreateChair();
        var next = TestCharacters.CreatePeg<BaseSnapPeg>("Next", -3);

        figure.StartTask(task => TakeSeat(task, chair)).TryReserve(next);
        play.WaitUntil(() => figure.Motions.IsHopping, timeout: 5);
        figure.StopTask();
        Assert.Null(next.AttachedItem);
        Assert.Same(figure, chair.AttachedItem);

        play.Wait(1);
        Assert.Same(chair, figure.Seat);
    }

    /// <summary>Interrupts a character's task with a drag. Returns a description of the resulting fault, or null.</summary>
    /// <param name="moment">Time between the start of the task and the drag, in seconds.</param>
    string? FindFaultOfDrag(AbstractCharacter figure, BaseSnapPeg chair, float moment)
    {
        bool isReserved = true;
        figure.Transform.Position = default;
        figure.Reservations.Reserve("busy", () => isReserved = false);
        figure.StartTask(task => TakeSeat(task, chair));
        play.Wait(moment);

        var finger = play.Touch("Figure").MoveTo(new Vector3(-2, 3, 0), seconds: .3f);
        if (!figure.IsDragged) return "The character cannot be dragged.";
        if (!figure.IsInAir) return "The dragged character is not in the air.";
        Vector3 landingPosition = new(figure.Transform.Position.X, 0, figure.Transform.Position.Z);

        finger.Lift();
        play.Wait(2.5f);
        if (chair.AttachedItem is not null) return "The chair is still reserved.";
        if (isReserved || figure.IsBusy) return "The character is still busy.";
        if (figure.IsInAir || figure.Transform.Position.Y != 0) return "The character does not stand on the floor.";
        return Vector3.Distance(landingPosition, figure.Transform.Position) > .01f ? "The character has moved after its fall." : null;
    }

    static IEnumerator<Wait> TakeSeat(CharacterTask task, BaseSnapPeg chair)
    {
        if (!task.TryReserve(chair)) yield break;
        yield return task.GoTo(new(2, 0, 0));
        yield return task.TurnTo(Camera.Main!.Transform);
        yield return task.HopOnto(chair);
        yield return task.PlayAnimation("Wave");
    }

    static AbstractCharacter AddFigure(Kind kind, float size)
    {
        AbstractCharacter figure = kind switch
        {
            Kind.Human => TestCharacters.Add<Human>("Figure"),
            Kind.Walker => TestCharacters.Add<ComplexCharacter>("Figure", configure: character => character.Object.Add<Walker>()),
            _ => TestCharacters.Add<DraggableCharacter>("Figure", configure: character => character.Object.Add<DraggableItem>()),
        };
        figure.Transform.LocalScale = new(size);
        return figure;
    }
}
