using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Bird that can be placed on the bird house like a brick. The vacuum cleaner does not suck it up, but makes it hop to the ground.
/// </summary>
public sealed class BirdBrick_TWET : BuildComponentProp
{
    const float HopTime = .75f;
    const float HopHeight = 1.5f;

    public Transform birdModelTransform = null!;

    /// <summary>World-space z coordinate where the bird lands after hopping off the bird house.</summary>
    public float looseDepth = 3;

    bool isWobbling;

    public BrickBuildingProp_TWET BrickBuildingProp { get; private set; } = null!;

    public bool CanWobble => !IsDragging && !isWobbling;

    protected override void OnCreated()
    {
        base.OnCreated();
        BrickBuildingProp = this.Require<BrickBuildingProp_TWET>();
    }

    /// <summary>Makes the bird wobble, with a sound.</summary>
    /// <param name="playWobbleSfx">Whether to play the prompt sound instead of a chirp.</param>
    public void Wobble(bool playWobbleSfx)
    {
        if (isWobbling) return;
        isWobbling = true;
        if (playWobbleSfx) Sound.Play(SFX.rem_mobbi_prompt_01, birdModelTransform);
        else Sound.Restart(SFX.stl_chick_chirping, Transform);
        birdModelTransform.Wobble().WhenEnded(() => isWobbling = false);
    }

    public void JumpToFloor()
    {
        IsTouchable = false;
        Transform.JumpTo(Transform.Position with { Z = looseDepth }, HopHeight, HopTime).WhenEnded(() =>
        {
            if (!Object.IsAlive) return;
            BrickBuildingProp.ResetRigidbody();
            IsTouchable = true;
        });
    }

    public override void SuckUp()
    {
        // A bird on a loose brick also hops off, because the vacuum cleaner is about to remove the brick.
        if (!IsAttached) return;
        LeaveBuilding();
        JumpToFloor();
    }

    void LeaveBuilding()
    {
        BuildingController!.RemoveFromAllModuleBricks(this);
        ParentModuleBrick = null;
        BrickBuildingProp.Detach();
    }
}
