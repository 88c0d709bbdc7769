namespace Mobbi.AmusementPark;

/// <summary>A brick to slide down. Its seat is open whatever stands beside it.</summary>
sealed class BYOSlideBrick : KiroBrick
{
    /// <summary>The way down, from the seat on.</summary>
    public List<BYOSlideAnimationPoint> animationPoints = [];

    /// <summary>Whoever leaves it lands on its right.</summary>
    public bool isRightSlide = true;

    protected override void BlockCliked() => Building.AnchorSlideAttachPoints(attachpoints);

    protected override void BlockUnCliked() => Building.ReleaseSlideAttachPoint(attachpoints);
}
