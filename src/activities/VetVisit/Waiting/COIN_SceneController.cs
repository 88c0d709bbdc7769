using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Controller of the vet's yard. Three owners wait and play with their pets until the vet calls them one by one.</summary>
sealed class COIN_SceneController : WaitingRoomController<COIN_SceneController, COIN_Tottle>
{
    // Height at which birds enter the yard, in units.
    const float SpawnHeight = 5;

    public COIN_FrisbeeBaseProp frisbee = null!;

    /// <summary>Point just off the right edge of the screen, where a pet catches the frisbee.</summary>
    public Transform FrisbeeLandingPoint = null!;

    /// <summary>Point behind the dark doorway of the practice, where called families disappear.</summary>
    public Transform TreatmentRoom = null!;

    public COIN_BigBen bigBen = null!;
    public COIN_TreeShaker tree = null!;

    /// <summary>Perches on the tree and the clock tower for two-legged pets.</summary>
    public AttachPoint[] twoLeggedPerches = [];

    /// <summary>Perches on the tree and the clock tower for four-legged pets.</summary>
    public AttachPoint[] fourLeggedPerches = [];

    /// <summary>Perches on the tree. Pets fall off them when the player shakes the tree.</summary>
    public AttachPoint[] treeAttachPoints = [];

    /// <summary>Current yard controller. Access it only from objects in this sub-scene, which never outlive the controller.</summary>
    public static COIN_SceneController Yard => Instance!;

    protected override bool MustDoctorWait => frisbee.IsFrisbeeThrown;
    protected override Transform FamilyExit => TreatmentRoom;

    protected override void OnCreated()
    {
        base.OnCreated();
        bigBen.OnBigBenTap += StartleAll;
        tree.OnTreeShake += ShakeOffPets;
    }

    public override void HandleTransitionInComplete()
    {
        OffscreenMarker.PlaceRight(FrisbeeLandingPoint, distanceBeyond: .6f);
        base.HandleTransitionInComplete();
    }

    protected override (COIN_Tottle, COIN_Tottle) GetNextFamily()
    {
        var (carerId, petId) = COIN_PatientSelector.GetChildPetPairSequentially();
        return (characters.First(figure => figure.charId == carerId), characters.First(figure => figure.charId == petId));
    }

    protected override void HandleArrival(Family<COIN_Tottle> family)
    {
        WelcomeCarer(family.Carer, family.Patient);
        WelcomePet(family.Patient);
    }

    void WelcomeCarer(COIN_Tottle carer, COIN_Tottle pet)
    {
        carer.AddAttachPoints(Places.StoolAttachPoints);
        carer.head.ObjectOfInterest = pet.HeadTransform;
        frisbee.AddAttachPoint(carer.frisbeeHoldPoint);
        if (carer.WantsToPlay) carer.AddAttachPoints([Slide.topAttachpoint, Slide.bottomAttachpoint]);
        bool canPlay = carer.WantsToPlay && !Slide.HasKidWaitingToSlide;
        if (canPlay) Playroom.PlayWithNextPropAvailableOrStandInPosition(carer);
        else Places.HandleSitOrStanding(carer);
    }

    void WelcomePet(COIN_Tottle pet)
    {
        var perches = pet.HasFourLegs ? fourLeggedPerches : twoLeggedPerches;
        pet.AddAttachPoints([.. Playroom.GetAllNonDraggablePropsAttachPoints(), .. Places.StoolAttachPoints, .. perches]);
        frisbee.AddAttachPoint(pet.frisbeeHoldPoint);
        if (pet.flyingAnimal is not { } bird)
        {
            Playroom.PlayWithNextPropAvailableOrStandInPosition(pet);
            return;
        }
        pet.AddAttachPoints([bird.TreeAp, bird.LandAp]);
        pet.Transform.Position = pet.Transform.Position with { Y = SpawnHeight };
        if (!bird.TryToFlyAndLand()) pet.TryPlayAfterTime();
    }

    protected override Texture? GetFamilyPicture(Family<COIN_Tottle> family) => family.Patient.petPicture;

    protected override void HandleFamilyCalled(Family<COIN_Tottle> family) => WaveToDoctor(Carers);

    protected override void HandleDoctorSent(Family<COIN_Tottle> family)
    {
        frisbee.RemoveAttachPoint(family.Carer.frisbeeHoldPoint);
        frisbee.RemoveAttachPoint(family.Patient.frisbeeHoldPoint);
    }

    protected override void HandleLeaving(Family<COIN_Tottle> family)
    {
        PlayAudio(SFX.rem_mobbi_nt_general_success_01);
        if (frisbee.AttachPoint is COIN_FrisbeeHoldPoint hand && family.Contains(hand.tottle)) frisbee.Release();
    }

    public override void HandleTimeOut()
    {
        if (GameRandom.Happens(.3f) && Slide.HasKidWaitingToSlide) Slide.HandleTimeout();
        PlayAudio(SFX.rem_mobbi_prompt_01);
    }

    void StartleAll()
    {
        foreach (var figure in Carers.Concat(Patients)) figure.TakeAFright();
        doctor.Freak();
    }

    void ShakeOffPets()
    {
        foreach (var pet in Patients)
        {
            bool isOnTree = pet.AttachPoint is { } perch && treeAttachPoints.Contains(perch);
            if (isOnTree && !pet.IsLeavingScene) pet.FallFromTree();
        }
    }

    public COIN_Tottle? GetPetOf(COIN_Tottle carer) => FamiliesInScene.Find(family => family.Carer == carer)?.Patient;

    public COIN_Tottle? GetNearestPet(Vector3 position) => Patients.Where(static pet => !pet.IsLeavingScene)
        .MinBy(pet => Vector3.DistanceSquared(pet.Transform.Position, position));

    public IEnumerable<COIN_Tottle> GetCarersWithFreeHands() =>
        Carers.Where(carer => frisbee.Contains(carer.frisbeeHoldPoint) && carer.frisbeeHoldPoint.CanAttach(frisbee));
}
