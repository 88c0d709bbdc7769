namespace Mobbi.Farm;

/// <summary>Moves a barnyard animal between the ground and its pegs by walking, hopping or flying.</summary>
sealed class PegMoves(FarmCharacter animal)
{
    static readonly HopStyle hop = new(Duration: .3f);

    /// <summary>Whether the animal has a way to leave its peg, even if its landing spot is currently occupied.</summary>
    bool HasWayOffPeg => animal.landPeg is not null || (animal.Seat is HopPeg && animal.nextMark is not null);

    /// <summary>Makes the animal move to a free peg, or leave its current one. Returns false if it has nowhere to go.</summary>
    public bool TryStart()
    {
        if (animal.Seat is null) return WalkToOpenPeg() || FlyToOpenPeg();
        if (!HasWayOffPeg) return false;
        LeavePegIfFree();
        return true;
    }

    bool WalkToOpenPeg()
    {
        if (!animal.CanWalk() || FindFreePeg(animal.walkToPegs) is not { } peg) return false;
        animal.StartTask(task => WalkTo(task, peg));
        return true;
    }

    bool FlyToOpenPeg()
    {
        if (FindFreePeg(animal.flyToPegs) is not { } peg) return false;
        animal.StartTask(_ => FlyToCoroutine(peg, stays: true));
        return true;
    }

    static BaseSnapPeg? FindFreePeg(List<BaseSnapPeg> pegs) => pegs.Where(peg => peg.IsAvailableAndUnoccupied).RandomElement();

    // Makes the animal hop or fly off its peg. While its landing place is occupied, the animal waits.
    void LeavePegIfFree()
    {
        if (animal.Seat is HopPeg peg && animal.nextMark is { } mark) animal.StartTask(task => HopOff(task, peg, mark));
        else if (animal.landPeg is { IsAvailableAndUnoccupied: true } target) animal.StartTask(_ => FlyToCoroutine(target, stays: false));
    }

    static IEnumerator<Wait> HopOff(CharacterTask task, HopPeg peg, Transform mark)
    {
        yield return task.HopTo(peg.launchMark, hop);
        yield return task.GoTo(mark.Position);
    }

    IEnumerator<Wait> WalkTo(CharacterTask task, BaseSnapPeg peg)
    {
        if (peg is HopPeg hopPeg)
        {
            yield return task.GoTo(hopPeg.launchMark.Position);
            yield return task.HopOnto(peg, hop);
        }
        else
        {
            yield return task.GoTo(peg.Transform.Position);
            animal.SitOn(peg);
        }
    }

    /// <summary>Coroutine that makes the animal fly to a peg.</summary>
    /// <param name="stays">Whether the animal stays on the peg. If not, the peg is free again after the landing.</param>
    IEnumerator<Wait> FlyToCoroutine(BaseSnapPeg peg, bool stays)
    {
        animal.LeaveSeat();
        animal.IsInAir = true;
        animal.animator.SetTrigger("DoFly");
        yield return Wait.For(new BirdFlight(animal, peg).Run());
        animal.ResetNeckRotations();
        animal.animator.SetTrigger("DoFlyLand");
        animal.SitOn(peg);
        if (animal.Seat is null) animal.Drop();
        else if (!stays) animal.LeaveSeat();
    }
}
