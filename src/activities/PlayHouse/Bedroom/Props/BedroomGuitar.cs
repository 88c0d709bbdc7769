namespace Mobbi.PlayHouse;

/// <summary>Guitar in the bedroom, which the kid and the parent can play.</summary>
sealed class BedroomGuitar : BedroomProp<IGuitarist>
{
    public SoundClip[] tapClips = [];

    protected override bool IsHeld => Array.Exists(room.Characters, static character => character.IsHoldingGuitar);

    public override bool CanBeHeldBy(IGuitarist guitarist) => guitarist.CanHoldGuitar;

    public override Transform GetHands(IGuitarist guitarist) => guitarist.AttachPoint;

    protected override void GiveTo(IGuitarist guitarist) => guitarist.HoldGuitar(this);

    protected override void HandleTap(PointerEvent pointer)
    {
        room.CancelTimeOut();
        Strum();
        if (IsAtHome) TryFlyToNearest();
    }

    void Strum() => room.PlayOneShot(GameRandom.Pick(tapClips));

    protected override void HandleDragBegin()
    {
        room.CancelTimeOut();
        room.EachCharacter(static character => character.ReleaseGuitar());
    }

    protected override void HandleDragEnd()
    {
        room.CancelTimeOut();
        base.HandleDragEnd();
    }

    protected override void HandleReturned() => Strum();

    protected override IEnumerator<Wait> Hop()
    {
        Strum();
        return GuitarWobble.PlayFrom(homePoint.Position, Transform);
    }
}
