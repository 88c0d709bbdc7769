namespace Mobbi.Treehouse;

/// <summary>
/// Tree in a dream, with several floors. Behind a door on the top floor is the umbrella with which the dreamer flies home.
/// </summary>
public sealed class DRTR_Tree : Component
{
    const float EmergeTime = 5;
    const float HandFlightTime = .2f;

    /// <summary>The floors, from the bottom up.</summary>
    public List<TreeBlock> treeBlocks = [];

    public CheckPoint startPoint = null!;
    public BaseProp umbrella = null!;
    public Flap umbrellaDoor = null!;

    /// <summary>Point behind the door at which the umbrella waits.</summary>
    public AttachPoint umbrellaHome = null!;

    /// <summary>Point in front of the door, to which the umbrella moves.</summary>
    public AttachPoint umbrellaEmergePoint = null!;

    /// <summary>Point to which the umbrella flies with the dreamer.</summary>
    public Transform umbrellaDestination = null!;

    public ParticleSystem umbrellaSparkles = null!;

    Tweener? umbrellaSeq;

    /// <summary>Whether the umbrella has come out of its door, or is on its way out.</summary>
    public bool IsUmbrellaOut { get; private set; }

    public TreeBlock Top => treeBlocks[^1];

    /// <summary>Opens the door and lets the umbrella out. Does nothing if the door is already open.</summary>
    public void BringOutTheUmbrella(Action onComplete)
    {
        if (umbrellaDoor.Open(Emerge)) umbrella.Object.IsActive = true;

        void Emerge()
        {
            umbrella.IsTouchable = true;
            IsUmbrellaOut = true;
            umbrella.Detach();
            // The umbrella returns to this point when the player releases it elsewhere.
            umbrella.SetOriginPoint(umbrellaEmergePoint);
            umbrellaSeq = umbrella.Transform.JumpTo(umbrellaEmergePoint.Transform.Position, .1f, EmergeTime).WhenDone(() =>
            {
                umbrellaSparkles.Play();
                onComplete();
            });
        }
    }

    public void CancelUmbrella() => umbrellaSeq?.Kill();

    /// <summary>Moves the umbrella into a hand, which is reserved for it whatever the figure does meanwhile.</summary>
    public void GiveUmbrella(AttachPoint hand)
    {
        CancelUmbrella();
        umbrella.Detach();
        // The figure has stopped for the umbrella, so the player cannot take it away again.
        umbrella.IsTouchable = false;
        hand.ReserveFor(umbrella);
        umbrellaSeq = umbrella.Transform.MoveTo(hand.Transform.Position, HandFlightTime).WhenDone(() => umbrella.AttachToPoint(hand))
            .WhenKilled(() => hand.CancelReservationFor(umbrella));
    }

    /// <summary>Puts the umbrella back behind its closed door.</summary>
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

    protected override void OnStarted() => umbrella.OnDragBegin += (_, _) => CancelUmbrella();
}
