namespace Mobbi.WinterHoliday;

/// <summary>Elf in Santa's grotto, who brings a new present to an empty spot in the row and then leaves.</summary>
public sealed class Elf : GrottoPerson
{
    SantaPresent carriedPresent = null!;

    public void ReStockPresent(SantaPresent present)
    {
        carriedPresent = present;
        AssignPresent(present);
        StartTask(DeliverPresent);
    }

    public override void AssignPresent(SantaPresent present)
    {
        HoldPresent(present);
        present.SetInteractable(false);
    }

    /// <summary>Ends the drag. If the elf is back on the ground, she leaves the scene.</summary>
    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!IsInAir) StartTask(Leave);
    }

    public override void Land()
    {
        base.Land();
        RunCoroutine(WaitForIdleCoroutine(() => StartTask(Leave)));
    }

    IEnumerator<Wait> DeliverPresent(CharacterTask task)
    {
        var position = Grotto.GetPresentTargetPosition(carriedPresent);
        yield return task.GoTo(position.Add(z: 1));
        yield return Wait.For(TurnWithSteps(-Vector3.UnitZ, walkMaxSpeed / 2));
        SetTriggerBriefly("PutDownBlock", resetAfter: .5f);
        yield return Wait.Seconds(.3f);
        EmptyHands();
        carriedPresent.PlaceInRow(position);
        yield return Wait.Seconds(.6f);
        yield return Wait.For(Leave(task));
    }

    IEnumerator<Wait> Leave(CharacterTask task)
    {
        yield return task.GoTo(ScreenLeftPosition(Transform).Add(x: -2));
        Object.Destroy();
    }
}
