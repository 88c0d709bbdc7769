using static Toybox.AnimatorState;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Animator controllers for the family and the animals in each camping sub-scene. Aliases map the parameter names used in the code to the
/// shared ones.
/// </summary>
static class CamperAnimators
{
    static readonly AnimatorState holdingGuitar = While("IsHoldingGuitar, !IsPlayingGuitar, !isSitting, !isInAir, walkSpeed < .1",
        FigureHandClips.PlayingGuitar.Frozen(0), name: "HoldGuitar");

    public static readonly AnimatorController InVan = AnimalControllers.Person.With("In the van",
        WhenTriggered("Wave", SeatedClips.SittingWaving, name: "Wave"),
        WhenTriggered("startDriving", SeatedClips.Steering, name: "Sit"));

    public static readonly AnimatorController AtCamp = AnimalControllers.Person
        .WithAliases(
            "LooseBallance = LoseBalance",
            "CatchBall = Catch",
            "JumpWithBall = Jump",
            "GrabBall = Unused",
            "ReleaseBall = Unused",
            "ThrowBall = Throw",
            "PickUpBall = PickUp")
        .With("At the camp",
            WhenTriggered("KickBall", CamperClips.Kicking, name: "Kick"),
            holdingGuitar,
            While("isSleeping, isSitting", CamperClips.Napping) with { BlendSeconds = .6f });

    public static readonly AnimatorController InWater = AnimalControllers.Person
        .WithAliases(
            "Sitting = Sit",
            "Celebration = Celebrate",
            "Swimming = Unused",
            "StartRapids = Unused",
            "StartBumping = Unused",
            "impatient1 = Impatient1",
            "impatient2 = Impatient2",
            "impatient3 = Impatient3")
        .With("In the water",
            While("isRapids", CamperClips.Whirling),
            While("isBumping, isSitting", CamperClips.Bumping));

    public static readonly AnimatorController InCanoe = InWater.With("In a canoe",
        While("isSitting, !isBumping", CamperClips.Paddling, name: "Sit"));

    public static readonly AnimatorController AtFire = AnimalControllers.Person
        .WithAliases(
            "DoIdle = Idle",
            "DoEat = Eat",
            "DoWave = Wave",
            "DoFreak = Fart",
            "DoLand = Land",
            "DoSit = Sit",
            "DoHoldProp = Unused",
            "DoHappy = Happy",
            "DoLaugh = Laugh",
            "IsSinging = isSinging",
            "IsSleeping = isSleeping",
            "IsEating = Unused",
            "IsDragged = isDragged",
            "IsHoldingProp = isHoldingItem",
            "IsSitting = isSitting",
            "IsInAir = isInAir")
        .With("At the fire", holdingGuitar);

    static readonly AnimatorController fishing = AtFire.WithAliases("IsSatisfied = Unused").With("Fisherman",
        WhenTriggered("DoCastOff", FishingClips.Casting, name: "CastOff"),
        OnRequest(FishingClips.Waiting, name: "Fishing"),
        WhenTriggered("DoBite", FishingClips.Struggling, name: "HasBite"),
        WhenTriggered("DoPullEmpty", FishingClips.PullingEmpty, name: "PullEmpty"),
        WhenTriggered("DoPullCatch", FishingClips.PullingCatch, name: "PullCatch"),
        WhenTriggered("DoWaveRod", FishingClips.WavingRod),
        While("isSitting", FishingClips.Resting, name: "Idle"));

    public static readonly AnimatorController Fisherman = WaitingAfterCast(fishing);

    public static readonly AnimatorController Woodland = AnimalControllers.Animal.WithAliases("TapReact = Tap")
        .With("Woodland", WhenTriggered("Kiss", CamperClips.Kissing, name: "Kiss"));

    /// <summary>Returns a copy of an animator controller in which the angler waits for a bite after casting.</summary>
    static AnimatorController WaitingAfterCast(AnimatorController controller)
    {
        var body = controller.Layers[0];
        AnimatorTransition castToFishing = new("Waiting", "CastOff", "Fishing") { WaitsForClipEnd = true };
        var bodyWithTransition = body with { Transitions = [castToFishing, .. body.Transitions] };
        return controller with { Layers = [bodyWithTransition, .. controller.Layers.Skip(1)] };
    }
}
