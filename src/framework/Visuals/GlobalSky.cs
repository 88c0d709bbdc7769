namespace Mobbi;

/// <summary>One sky for a whole activity.</summary>
public class GlobalSky : Component
{
    public static GlobalSky? Instance { get; private set; }

    /// <summary>The view has moved.</summary>
    public virtual void UpdateSkyTransition(TransitionData transitionData) { }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }
}
