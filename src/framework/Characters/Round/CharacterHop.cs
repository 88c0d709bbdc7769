namespace Mobbi;

/// <summary>Makes an <see cref="AbstractCharacter"/> hop in an arc to a target or onto a peg.</summary>
sealed class CharacterHop(AbstractCharacter character)
{
    /// <summary>Whether the character is in mid-air during a hop.</summary>
    public bool IsInFlight { get; private set; }

    /// <summary>Peg onto which the character is hopping, or null. Reserved until the character lands.</summary>
    public BaseSnapPeg? TargetPeg { get; private set; }

    Transform Transform => character.Transform;

    /// <summary>
    /// Returns the default hop style for a peg: <see cref="HopStyle.ToSit"/> if the character sits down there and has that animation.
    /// </summary>
    public HopStyle GetDefaultStyle(BaseSnapPeg peg)
    {
        bool canHopToSit = peg.IsSitPegForHuman && character.animator?.HasParameter(HopStyle.ToSit.Trigger!) == true;
        return canHopToSit ? HopStyle.ToSit : HopStyle.Default;
    }

    /// <summary>Coroutine that makes the character stand up and hop to a target, even if the target moves.</summary>
    /// <param name="peg">Peg at the target for the character to sit on. Null to land on the floor.</param>
    /// <param name="onArrived">Called on arrival. Not called if the target is destroyed or the peg becomes unavailable in the meantime, in
    /// which case the character falls.</param>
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
