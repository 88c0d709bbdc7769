namespace Mobbi.AmusementPark;

/// <summary>Brick with a slide. Children can sit at its top even if other bricks are close to it.</summary>
sealed class BYOSlideBrick : KiroBrick
{
    /// <summary>Points of the path on which a child slides, from the top of the slide to its end.</summary>
    public List<BYOSlideAnimationPoint> animationPoints = [];

    /// <summary>Whether the slide leads down to the right instead of the left.</summary>
    public bool isRightSlide = true;

    protected override void BlockCliked() => Building.AnchorSlideAttachPoints(attachpoints);

    protected override void BlockUnCliked() => Building.ReleaseSlideAttachPoint(attachpoints);
}
