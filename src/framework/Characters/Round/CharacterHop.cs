namespace Mobbi;

/// <summary>Makes an <see cref="AbstractCharacter"/> hop in an arc to a transform or onto a peg.</summary>
sealed class CharacterHop(AbstractCharacter character)
{
    /// <summary>Whether the character is in the air.</summary>
    public bool IsInFlight { get; private set; }

    /// <summary>Peg onto which the character is hopping, or null. Reserved until the character arrives.</summary>
    public BaseSnapPeg? TargetPeg { get; private set; }

    Transform Transform => character.Transform;

    /// <summary>Returns the style in which the character hops onto a peg: with a special animation if it sits down there.</summary>
    public HopStyle GetDefaultStyle(BaseSnapPeg peg)
    {
        bool canHopToSit = peg.IsSitPegForHuman && character.animator?.HasParameter(HopStyle.ToSit.Trigger!) == true;
        return canHopToSit ? HopStyle.ToSit : HopStyle.Default;
    }

    /// <summary>
    /// Coroutine that makes the character stand up and hop to a transform. If the transform moves, the character follows it.
    /// </summary>
    /// <param name="peg">Peg at the target, on which the character sits down. Null to land on the floor.</param>
    /// <param name="onArrived">Called on arrival. Not called if the target is destroyed or the peg becomes unavailable in the meantime. In
    /// this case, the character falls.</param>
    public IEnumerator<Wait> HopTo(Transform target, BaseSnapPeg? peg, HopStyle style, Action onArrived)
    {
        character.LeaveSeat();
        peg?.ReserveFor(character);
        TargetPeg = peg;
        IsInFlight = true;
        try
        {
            if (style.Trigger is { } trigger) character.animator?.SetTrigger(trigger);
            yield return FlyTo(target, style);
            IsInFlight = false;
            if (peg.IsAlive()) character.SitOn(peg);
            bool hasArrived = target.IsAlive() && (peg is null || character.Seat == peg);
            if (hasArrived) onArrived();
            else character.Drop();
        }
        finally
        {
            if (IsInFlight) HandleInterruption();
            TargetPeg = null;
            if (peg is not null) character.ReleaseUnusedPeg(peg);
        }
    }

    Wait FlyTo(Transform target, HopStyle style)
    {
        var start = Transform.Position;
        var startRotation = Transform.Rotation;
        return character.Over(style.Duration, progress =>
        {
            Transform.SetPose(Curves.GetThrowPosition(start, target.Position, style.Height * Transform.Scale.Y, progress),
                Blend.Lerp(startRotation, target.Rotation, progress));
            character.ResetNeckRotations();
        }, asLongAs: () => target.IsAlive);
    }

    void HandleInterruption()
    {
        IsInFlight = false;
        if (!character.IsActiveAndEnabled) character.FallWhenActivated();
    }
}
