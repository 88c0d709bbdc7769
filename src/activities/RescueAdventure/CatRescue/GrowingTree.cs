namespace Mobbi.RescueAdventure;

/// <summary>A tree that grows by a brick at a time. The cat sits on its top.</summary>
public sealed class GrowingTree : Component
{
    const float GrowTime = 1;
    const float SwapProgress = .3f;

    /// <summary>From this tier on it stands half a brick further to the right.</summary>
    const int FirstWideTier = 4;

    public ModelRenderer look = null!;

    /// <summary>One for each tier.</summary>
    public Model[] tierMeshes = [];

    public KeyCurve scaleAnimationCurve = new((0, 1), (.3f, .8f), (.55f, 1.18f), (.75f, .95f), (1, 1));

    public CatRescueCat cat = null!;

    public SoundSource aSource = null!;

    public SoundClip growClip = null!;

    Vector3 initPos;
    Coroutine? growing;

    public int CurrentTier { get; private set; }

    /// <summary>Where the cat sits.</summary>
    public Vector3 Top => Transform.Position.Add(y: (CurrentTier + 1) * Grid.Layer);

    /// <summary>Is that high at once, with the cat on top.</summary>
    public void SetTier(int tier)
    {
        CurrentTier = Math.Clamp(tier, 0, tierMeshes.Length - 1);
        look.Model = tierMeshes[CurrentTier];
        Transform.Position = initPos.Add(x: CurrentTier >= FirstWideTier ? Grid.PegSpacing / 2 : 0);
        ResetCat();
    }

    public void ResetCat()
    {
        if (cat.IsOnTree) cat.Transform.Position = Top;
    }

    public void GrowToTier(int targetTier)
    {
        bool hasGrown = false;
        aSource.PlayOneShot(growClip);
        Over(ref growing, GrowTime, progress =>
        {
            look.Transform.LocalScale = new Vector3(scaleAnimationCurve.Evaluate(progress)) * Object.Scene.ToySize;
            if (hasGrown || progress < SwapProgress) return;
            hasGrown = true;
            SetTier(targetTier);
            cat.GentleFreak();
        });
    }

    protected override void OnCreated() => initPos = Transform.Position;
}
