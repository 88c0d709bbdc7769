namespace Mobbi.AmusementPark;

/// <summary>Brick with a slide. Kids can sit at the top even if other bricks are close by.</summary>
sealed class BYOSlideBrick : KiroBrick
{
    /// <summary>Waypoints of a kid's path down the slide, from top to bottom.</summary>
    public List<BYOSlideAnimationPoint> animationPoints = [];

    /// <summary>Whether the slide descends to the right rather than to the left.</summary>
    public bool isRightSlide = true;

    protected override void BlockCliked() => Building.AnchorSlideAttachPoints(attachpoints);

    protected override void BlockUnCliked() => Building.ReleaseSlideAttachPoint(attachpoints);
}
