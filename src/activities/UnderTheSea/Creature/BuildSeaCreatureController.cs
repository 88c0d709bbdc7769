namespace Mobbi.UnderTheSea;

/// <summary>What the bricks of the creature share: a voice, and the thing that their eyes follow.</summary>
public sealed class BuildSeaCreatureController : Component
{
    public SoundSource aSource = null!;

    public static BuildSeaCreatureController Instance { get; private set; } = null!;

    /// <summary>What the child is dragging.</summary>
    public Transform? ActiveObject
    {
        get => field.OrNone();
        set;
    }

    public SoundSource ASource => aSource;

    /// <summary>It has been put down; another may have been picked up since.</summary>
    public void Forget(Transform thing)
    {
        if (ActiveObject == thing) ActiveObject = null;
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnStarted() => BrickBuilding.Instance.InvitationToPlayComplete = true;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }
}
