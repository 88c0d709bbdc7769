namespace Mobbi.Treehouse;

/// <summary>A tree to dream of: floors from the ground up, and behind the last door an umbrella that flies home.</summary>
public sealed class DRTR_Tree : Component
{
    const float EmergeTime = 5;
    const float HandFlightTime = .2f;

    /// <summary>From the ground up.</summary>
    public List<TreeBlock> treeBlocks = [];

    public CheckPoint startPoint = null!;
    public BaseProp umbrella = null!;
    public Flap umbrellaDoor = null!;

    /// <summary>Where the umbrella waits, where it comes to, and where it flies.⧉2</summary>
    public AttachPoint umbrellaHome = null!;
    public AttachPoint umbrellaEmergePoint = null!;

    public Transform umbrellaDestination = null!;
    public ParticleSystem umbrellaSparkles = null!;

    Tweener? umbrellaSeq;

    /// <summary>It is out, or on its way.</summary>
    public bool IsUmbrellaOut { get; private set; }

    public TreeBlock Top => treeBlocks[^1];

    /// <summary>Only once, however often the door is touched.</summary>
    public void BringOutTheUmbrella(Action onComplete)
    {
        if (umbrellaDoor.Open(Emerge)) umbrella.Object.IsActive = true;

        void Emerge()
        {
            umbrella.IsTouchable = true;
            IsUmbrellaOut = true;
            umbrella.Detach();
            // Let go anywhere, it waits there.
            umbrella.SetOriginPoint(umbrellaEmergePoint);
            umbrellaSeq = umbrella.Transform.JumpTo(umbrellaEmergePoint.Transform.Position, .1f, EmergeTime).WhenDone(() =>
            {
                umbrellaSparkles.Play();
                onComplete();
            });
        }
    }

    public void CancelUmbrella() => umbrellaSeq?.Kill();

    /// <summary>It is promised to that hand, whatever its owner does when it comes.</summary>
    public void GiveUmbrella(AttachPoint hand)
    {
        CancelUmbrella();
        umbrella.Detach();
        // Nobody takes it away again from whoever has stopped for it.
        umbrella.IsTouchable = false;
        hand.ReserveFor(umbrella);
        umbrellaSeq = umbrella.Transform.MoveTo(hand.Transform.Position, HandFlightTime).WhenDone(() => umbrella.AttachToPoint(hand))
            .WhenKilled(() => hand.CancelReservationFor(umbrella));
    }

    /// <summary>Behind its door again, for the next dream.</summary>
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
