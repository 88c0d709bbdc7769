using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>A bird that is a piece to build with. The vacuum does not take it: it hops down.</summary>
public sealed class BirdBrick_TWET : BuildComponentProp
{
    const float HopTime = .75f;
    const float HopHeight = 1.5f;

    public Transform birdModelTransform = null!;

    /// <summary>The depth at which it lands.</summary>
    public float looseDepth = 3;

    bool isWobbling;

    public BrickBuildingProp_TWET BrickBuildingProp { get; private set; } = null!;

    public bool CanWobble => !IsDragging && !isWobbling;

    /// <param name="playWobbleSfx">With the sound of an invitation; else it chirps.</param>
    public void Wobble(bool playWobbleSfx)
    {
        if (isWobbling) return;
        isWobbling = true;
        if (playWobbleSfx) Sound.Play(SFX.rem_mobbi_prompt_01, birdModelTransform);
        else Sound.Restart(SFX.stl_chick_chirping, Transform);
        birdModelTransform.Wobble().WhenKilled(() => isWobbling = false);
    }

    public void JumpToFloor()
    {
        IsTouchable = false;
        Transform.JumpTo(Transform.Position with { Z = looseDepth }, HopHeight, HopTime).WhenKilled(() =>
        {
            if (!Object.IsAlive) return;
            BrickBuildingProp.ResetRigidbody();
            IsTouchable = true;
        });
    }

    public override void SuckUp()
    {
        // Also off a brick that lies on the meadow: that is taken next.
        if (!IsAttached) return;
        BuildingController!.RemoveFromAllModuleBricks(this);
        ParentModuleBrick = null;
        BrickBuildingProp.Detach();
        JumpToFloor();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        BrickBuildingProp = this.Require<BrickBuildingProp_TWET>();
    }
}
