namespace Mobbi.Treehouse;

/// <summary>
/// Component for a tree in a dream, with several floors. Behind a door on the top floor is an umbrella with which the dreaming child flies
/// home.
/// </summary>
public sealed class DRTR_Tree : Component
{
    const float EmergeTime = 5;
    const float HandFlightTime = .2f;

    /// <summary>Floors of the dream tree, from bottom to top.</summary>
    public List<TreeBlock> treeBlocks = [];

    public CheckPoint startPoint = null!;
    public BaseProp umbrella = null!;
    public Flap umbrellaDoor = null!;

    /// <summary>Attach point behind the umbrella's door, where the umbrella is kept.</summary>
    public AttachPoint umbrellaHome = null!;

    /// <summary>Attach point in front of the umbrella's door, to which the umbrella moves when the door opens.</summary>
    public AttachPoint umbrellaEmergePoint = null!;

    /// <summary>Position to which the umbrella flies with the dreaming child at the end of the dream.</summary>
    public Transform umbrellaDestination = null!;

    public ParticleSystem umbrellaSparkles = null!;

    Tweener? umbrellaSeq;

    /// <summary>Whether the umbrella is in front of its door or moving there.</summary>
    public bool IsUmbrellaOut { get; private set; }

    public TreeBlock Top => treeBlocks[^1];

    protected override void OnStarted() => umbrella.OnDragBegin += (_, _) => CancelUmbrella();

    /// <summary>Opens the umbrella's door and moves the umbrella out. Has no effect if the door is already open.</summary>
    public void BringOutTheUmbrella(Action onComplete)
    {
        bool isOpening = umbrellaDoor.Open(onComplete: Emerge);
        if (isOpening) umbrella.Object.IsActive = true;

        void Emerge()
        {
            umbrella.IsTouchable = true;
            IsUmbrellaOut = true;
            umbrella.Detach();
            // The umbrella returns to this point if the player releases it elsewhere.
            umbrella.SetOriginPoint(umbrellaEmergePoint);
            umbrellaSeq = umbrella.Transform.JumpTo(umbrellaEmergePoint.Transform.Position, height: .1f, EmergeTime).WhenDone(() =>
            {
                umbrellaSparkles.Play();
                onComplete();
            });
        }
    }

    public void CancelUmbrella() => umbrellaSeq?.Kill();

    /// <summary>Moves the umbrella into a figure's hand. The hand accepts no other prop meanwhile.</summary>
    public void GiveUmbrella(AttachPoint hand)
    {
        CancelUmbrella();
        umbrella.Detach();
        // From now on, the player cannot take the umbrella away from the figure.
        umbrella.IsTouchable = false;
        hand.ReserveFor(umbrella);
        umbrellaSeq = umbrella.Transform.MoveTo(hand.Transform.Position, HandFlightTime).WhenDone(() => umbrella.AttachToPoint(hand))
            .WhenEnded(() => hand.CancelReservationFor(umbrella));
    }

    /// <summary>Moves the umbrella back behind its door and closes the door.</summary>
    public void PutUmbrellaAway()
    {
        CancelUmbrella();
        umbrella.Detach();
        umbrella.AttachToPoint(umbrellaHome);
        IsUmbrellaOut = false;
        umbrella.Object.IsActive = false;
        umbrella.IsTouchable = false;
        umbrellaDoor.Shut();
    }
}
