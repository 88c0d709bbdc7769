using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Component for a bird that can be placed on the bird house like a brick. The vacuum cleaner does not remove the bird, but makes it hop to
/// the ground.
/// </summary>
public sealed class BirdBrick_TWET : BuildComponentProp
{
    const float HopTime = .75f;
    const float HopHeight = 1.5f;

    public Transform birdModelTransform = null!;

    /// <summary>Z coordinate at which the bird lands after it has hopped off the bird house, in world space.</summary>
    public float looseDepth = 3;

    bool isWobbling;

    public BrickBuildingProp_TWET BrickBuildingProp { get; private set; } = null!;

    public bool CanWobble => !IsDragging && !isWobbling;

    protected override void OnCreated()
    {
        base.OnCreated();
        BrickBuildingProp = this.Require<BrickBuildingProp_TWET>();
    }

    /// <summary>Makes the bird wobble.</summary>
    /// <param name="playWobbleSfx">Whether to play the sound of a hint. If not, the bird chirps.</param>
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
