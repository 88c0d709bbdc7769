namespace Mobbi.Treehouse;

/// <summary>
/// Climbable dream tree with several floors. A door on the top floor hides the umbrella that takes the dreaming kid home.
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

    /// <summary>Attach point behind the umbrella's door, where the umbrella is stored.</summary>
    public AttachPoint umbrellaHome = null!;

    /// <summary>Attach point in front of the umbrella's door. The umbrella moves here when the door opens.</summary>
    public AttachPoint umbrellaEmergePoint = null!;

    /// <summary>Destination of the umbrella as it carries the dreaming kid away at the end of the dream.</summary>
    public Transform umbrellaDestination = null!;

    public ParticleSystem umbrellaSparkles = null!;

    Tweener? umbrellaSeq;

    /// <summary>Whether the umbrella is outside its door, or on its way out.</summary>
    public bool IsUmbrellaOut { get; private set; }

    public TreeBlock Top => treeBlocks[^1];

    protected override void OnStarted() => umbrella.OnDragBegin += (_, _) => CancelUmbrella();

    /// <summary>Opens the umbrella's door and brings the umbrella out. Does nothing if the door is already open.</summary>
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

    /// <summary>Moves the umbrella into a figure's hand, which accepts no other prop in the meantime.</summary>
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

    /// <summary>Puts the umbrella back behind its door and closes the door.</summary>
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
