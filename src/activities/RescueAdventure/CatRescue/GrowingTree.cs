namespace Mobbi.RescueAdventure;

/// <summary>Tree with the cat on top. Grows in stages, each one brick layer taller than the last.</summary>
public sealed class GrowingTree : Component
{
    const float GrowTime = 1;

    /// <summary>Progress of the growth animation at which the tree's model is replaced, from 0 to 1.</summary>
    const float SwapProgress = .3f;

    /// <summary>
    /// Index of the first growth stage in which the tree is shifted half a peg to the right, to make room for the staircase.
    /// </summary>
    public const int FirstShiftedTier = 4;

    public ModelRenderer treeRenderer = null!;

    /// <summary>3D models of the tree, indexed by growth stage.</summary>
    public Model[] tierMeshes = [];

    public KeyframeCurve scaleAnimationCurve = new((0, 1), (.3f, .8f), (.55f, 1.18f), (.75f, .95f), (1, 1));

    public CatRescueCat cat = null!;

    public SoundSource aSource = null!;

    public SoundClip growClip = null!;

    Vector3 initPos;
    Coroutine? growing;

    /// <summary>Index of the current growth stage in <see cref="tierMeshes"/>.</summary>
    public int CurrentTier { get; private set; }

    /// <summary>Position of the cat's seat at the top of the tree, in world space.</summary>
    public Vector3 Top => Transform.Position.Add(y: (CurrentTier + 1) * Grid.LayerHeight);

    /// <summary>Sets the tree's growth stage immediately. If the cat is in the tree, it moves to the new top.</summary>
    public void SetTier(int tier)
    {
        CurrentTier = Math.Clamp(tier, 0, tierMeshes.Length - 1);
        treeRenderer.Model = tierMeshes[CurrentTier];
        Transform.Position = initPos.Add(x: CurrentTier >= FirstShiftedTier ? Grid.PegSpacing / 2 : 0);
        ResetCat();
    }

    /// <summary>Moves the cat to the top of the tree. Does nothing if the cat is not in the tree.</summary>
    public void ResetCat()
    {
        if (cat.IsOnTree) cat.Transform.Position = Top;
    }

    public void GrowToTier(int targetTier)
    {
        bool hasSwappedModel = false;
        aSource.PlayOneShot(growClip);
        Over(ref growing, GrowTime, progress =>
        {
            treeRenderer.Transform.LocalScale = new Vector3(scaleAnimationCurve.Evaluate(progress)) * Object.Scene.ToyScale;
            if (hasSwappedModel || progress < SwapProgress) return;
            hasSwappedModel = true;
            SetTier(targetTier);
            cat.GentleFreak();
        });
    }

    protected override void OnCreated() => initPos = Transform.Position;
}
