using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Three owners wait with their pets and play, until the vet calls them one after the other.</summary>
sealed class COIN_SceneController : WaitingRoomController<COIN_SceneController, COIN_Tottle>
{
    // Where birds come in.
    const float SpawnHeight = 5;

    public COIN_FrisbeeBaseProp frisbee = null!;

    /// <summary>Just beyond the right edge, where a pet catches the disc.</summary>
    public Transform FrisbeeLandingPoint = null!;

    public COIN_BigBen bigBen = null!;
    public COIN_TreeShaker tree = null!;

    /// <summary>For pets on two legs, and for those on four.⧉2</summary>
    public AttachPoint[] twoPegs = [];
    public AttachPoint[] fourPegs = [];

    public AttachPoint[] treeAttachPoints = [];

    /// <summary>The controller, for the pieces of its yard, which never outlive it.</summary>
    public static COIN_SceneController Yard => Instance!;

    protected override bool MustDoctorWait => frisbee.IsFrisbeeThrown;

    public COIN_Tottle? PetOf(COIN_Tottle owner) => FamiliesInScene.Find(family => family.Keeper == owner)?.Charge;

    public COIN_Tottle? NearestPet(Vector3 position) => Charges.Where(static pet => !pet.IsLeavingScene)
        .MinBy(pet => Vector3.DistanceSquared(pet.Transform.Position, position));

    public IEnumerable<COIN_Tottle> OwnersWithFreeHands() =>
        Keepers.Where(owner => frisbee.Contains(owner.frisbeeHoldPoint) && owner.frisbeeHoldPoint.CanAttach(frisbee));

    public override void HandleTransitionInComplete()
    {
        OffscreenMarker.PlaceRight(FrisbeeLandingPoint, beyond: .6f);
        base.HandleTransitionInComplete();
    }

    public override void HandleTimeOut()
    {
        if (Chance.Happens(.3f) && Slide.HasKidWaitingToSlide) Slide.HandleTimeout();
        PlayAudio(SFX.rem_mobbi_prompt_01);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        bigBen.OnBigBenTap += () =>
        {
            foreach (var fig in Keepers.Concat(Charges)) fig.TakeAFright();
            doctor.Freak();
        };
        tree.OnTreeShake += () =>
        {
            foreach (var pet in Charges)
                if (pet is { IsLeavingScene: false, AttachPoint: { } perch } && treeAttachPoints.Contains(perch)) pet.FallFromTree();
        };
    }

    protected override (COIN_Tottle, COIN_Tottle) NextFamily()
    {
        var (kid, pet) = COIN_PatientSelector.GetChildPetPairSequentially();
        return (characters.First(fig => fig.charId == kid), characters.First(fig => fig.charId == pet));
    }

    protected override void HandleArrival(Family<COIN_Tottle> family)
    {
        var (owner, pet) = family;
        owner.AddAttachPoints(Places.StoolAttachPoints);
        owner.head.ObjectOfInterest = pet.HeadTransform;
        frisbee.AddAttachPoint(owner.frisbeeHoldPoint);
        if (owner.WantsToPlay) owner.AddAttachPoints([Slide.topAttachpoint, Slide.bottomAttachpoint]);
        if (owner.WantsToPlay && !Slide.HasKidWaitingToSlide) Playroom.PlayWithNextPropAvailableOrStandInPosition(owner);
        else Places.HandleSitOrStanding(owner);

        pet.AddAttachPoints([.. Playroom.GetAllNonDraggablePropsAttachPoints(), .. Places.StoolAttachPoints,
            .. pet.HasFourLegs ? fourPegs : twoPegs]);
        frisbee.AddAttachPoint(pet.frisbeeHoldPoint);
        if (pet.flyingAnimal is { } bird)
        {
            pet.AddAttachPoints([bird.TreeAp, bird.LandAp]);
            pet.Transform.Position = pet.Transform.Position with { Y = SpawnHeight };
            if (!bird.TryToFlyAndLand()) pet.TryPlayAfterTime();
        }
        else Playroom.PlayWithNextPropAvailableOrStandInPosition(pet);
    }

    protected override Texture? PictureOf(Family<COIN_Tottle> family) => family.Charge.petPicture;

    protected override void HandleCall(Family<COIN_Tottle> family)
    {
        frisbee.RemoveAttachPoint(family.Keeper.frisbeeHoldPoint);
        frisbee.RemoveAttachPoint(family.Charge.frisbeeHoldPoint);
    }

    protected override void HandleCalled(Family<COIN_Tottle> family) => WavesToDoctor(Keepers);

    protected override void HandleLeaving(Family<COIN_Tottle> family)
    {
        PlayAudio(SFX.rem_mobbi_nt_general_success_01);
        if (frisbee.AttachPoint is COIN_FrisbeeHoldPoint hand && family.Contains(hand.tottle)) frisbee.Release();
    }
}
