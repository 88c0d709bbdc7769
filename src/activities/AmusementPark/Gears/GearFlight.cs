namespace Mobbi.AmusementPark;

/// <summary>Flight animations of a small gear in the gear puzzle: to a peg, or back to the tray.</summary>
sealed class GearFlight(SmallGear gear)
{
    /// <summary>Duration of each flight animation, in seconds.</summary>
    const float FlightTime = .35f;

    Coroutine? flight;

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    Transform Body => gear.Transform;

    public void FlyToPeg(GearPeg peg) => gear.Restart(ref flight, GoToSnapPeg(peg));

    /// <summary>Makes the gear fly back to its slot in the tray, and removes it from the board on arrival.</summary>
    public void FlyToTray(GearUIOption slot) => gear.Restart(ref flight, ReturnToUI(slot));

    public void Stop() => flight?.Stop();

    IEnumerator<Wait> GoToSnapPeg(GearPeg peg)
    {
        const float ArcHeight = 350;
        const float InitialScale = 1.3f;
        var start = Body.LocalPosition;
        var target = Body.WorldToParent(gear.GetPosition(peg));
        gear.SetCanvasLayer(GearsPuzzleController.LiftedOffset);
        Game.PlayAudio(GearsPuzzleController.AudioID.Item_Transition);
        yield return gear.Over(FlightTime, progress =>
        {
            var arcOffset = GearsPuzzleController.ToBoardPosition(0, ArcHeight * MathF.Sin(MathF.PI * progress));
            Body.LocalPosition = Vector3.Lerp(start, target, progress) + arcOffset;
            Body.LocalScale = new(float.Lerp(InitialScale, 1, progress));
        });
        Body.LocalPosition = target;
        gear.Land();
    }

    IEnumerator<Wait> ReturnToUI(GearUIOption slot)
    {
        const float ArcHeight = 1.5f;
        Game.PlayAudio(GearsPuzzleController.AudioID.Item_Transition);
        var start = Body.Position;
        yield return gear.Over(FlightTime, progress =>
        {
            var target = slot.Transform.Position with { Z = start.Z };
            var arcOffset = new Vector3(0, ArcHeight * MathF.Sin(MathF.PI * progress), 0);
            Body.Position = Vector3.Lerp(start, target, progress) + arcOffset;
        });
        slot.SetActive(true);
        Game.RemoveSmallGear(gear);
    }
}
