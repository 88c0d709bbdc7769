using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>Creates the bricks from which the player builds slides.</summary>
sealed class SlideBricks(SubScene scene)
{
    public KiroBrick MakeBrick(BrickShape shape, Colour colour)
    {
        if (shape == SlideToys.Flag) return MakeFlag(colour);
        if (SlideDesign.Find(shape) is { } slide) return MakeSlide(slide, colour);
        return MakeBrick<KiroBrick>(shape, colour);
    }

    public T MakeBrick<T>(BrickShape shape, Colour colour) where T : KiroBrick, new()
    {
        var brick = scene.Add(new BuildingBrick<T>(shape, colour)).Require<T>();
        // The limits keep dragged bricks within the view.
        brick.leftWallPos = -6.6f;
        brick.rightWallPos = 6.6f;
        if (shape.Pegs.Count > 0) shape.AddAttachPoints(brick);
        return brick;
    }

    KiroBrick MakeFlag(Colour colour)
    {
        var brick = MakeBrick<KiroBrick>(SlideToys.Flag, colour);
        var pole = brick.Object.AddPart("Pole", SlideToys.Pole, new(0, SlideToys.Flag.Height, 0));
        var cloth = pole.AddPart("Cloth", SlideToys.Cloth);
        pole.AddTouchArea(new Vector3(1.2f, 1.9f, .3f), new(.5f, .95f, 0));
        brick.Add<BYOSFlag>(flag =>
        {
            flag.flagBrick = brick;
            flag.cloth = cloth.Transform;
        });
        return brick;
    }

    KiroBrick MakeSlide(SlideDesign design, Colour colour)
    {
        var shape = design.Shape;
        var slide = MakeBrick<BYOSlideBrick>(shape, colour);
        slide.isRightSlide = design.IsRight;
        AddSlideSeat(slide, shape);
        float halfWidth = shape.Size.X / 2;
        float height = shape.Height;
        slide.animationPoints =
        [
            AddPathPoint(slide, -halfWidth + Grid.PegSpacing, height + .1f, seconds: .25f, isJump: true),
            AddPathPoint(slide, .1f, height * .55f + .15f, seconds: .35f),
            AddPathPoint(slide, halfWidth, .4f, seconds: .35f),
        ];
        return slide;
    }

    static void AddSlideSeat(BYOSlideBrick slide, BrickShape shape)
    {
        float direction = GetDirection(slide);
        float halfWidth = shape.Size.X / 2;
        Vector3 seatPosition = new(direction * (-halfWidth + Grid.PegSpacing / 2), shape.Height, 0);
        var seat = slide.Object.AddChild("Seat", seatPosition, new(0, direction * 90, 0)).Add<SlideAttachPoint>();
        seat.slide = slide;
        seat.shouldTriggerSit = true;
        slide.attachpoints.Add(seat);
    }

    // Returns 1 for a slide that leads down to the right, and -1 for one to the left.
    static float GetDirection(BYOSlideBrick slide) => slide.isRightSlide ? 1 : -1;

    /// <summary>Adds a waypoint to a kid's path down a slide.</summary>
    /// <param name="x">Distance from the centre of the slide in its downhill direction, in units.</param>
    /// <param name="seconds">Duration of the movement to this waypoint, in seconds.</param>
    static BYOSlideAnimationPoint AddPathPoint(BYOSlideBrick slide, float x, float y, float seconds, bool isJump = false)
    {
        var sceneObject = slide.Object.AddChild("Path point", new(GetDirection(slide) * x, y, 0));
        return sceneObject.Add<BYOSlideAnimationPoint>(point =>
        {
            point.animationTime = seconds;
            point.isJumpingPoint = isJump;
            if (isJump) point.movementCurve = new((0, 0), (.5f, .35f), (1, 0));
        });
    }
}
