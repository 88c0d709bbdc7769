using Mobbi.Tottle.States;
using Toybox.Toys.Household;

namespace Mobbi.HomeDecorating.Tests;

/// <summary>
/// Automated playthrough of the bedroom: paints the wall, makes the girl climb up and go down her slide, and switches on the star.
/// </summary>
sealed class BedroomPlaythrough() : Playthrough("HomeDecorating/Bedroom")
{
    HomeDecoratingBedroomSceneController controller = null!;

    HomeDecoratingBedroomTottle Girl => controller.wrennaBedroomTottle;

    HomeDecoratingColorWallSystem Wall => controller.colorWall;

    protected override void Play()
    {
        controller = Require<HomeDecoratingBedroomSceneController>();
        TakeScreenshot("A wall to paint");
        PaintRows();
        PaintSingleBrick();
        GoDownSlide();
        var lamp = Require<HomeDecoratingStarLightBrick>();
        RepeatUntil("the star shines", () => lamp.star.IsOn, () => Tap(lamp));
        Wait(1.2f);
        TakeScreenshot("Stars on the walls");
        Tap(Require<TappableEffect>("Chest"));
        Wait(.7f);
        TakeScreenshot("More stars");
        WaitForReward("it is dark again", () => !lamp.star.IsOn);
    }

    void PaintRows()
    {
        for (int row = 0; row < 3; row++)
        {
            var bricks = Wall.brickGrid.Skip(row * Wall.columns).Take(Wall.columns).ToList();
            var oldColours = bricks.ConvertAll(static brick => brick.Colour);
            bool HaveAllChanged() => bricks.Zip(oldColours).All(static pair => pair.First.Colour != pair.Second);
            RepeatUntil("a whole row has other colours", HaveAllChanged, () =>
            {
                Target firstBrick = bricks[0].Transform.Position;
                DragAlong(firstBrick.Named($"row {row + 1} of the wall"), [bricks[^1].Transform.Position], secondsPerTarget: .8f);
                Wait(.3f);
            });
        }
        TakeScreenshot("One sweep, one row");
    }

    void PaintSingleBrick()
    {
        var brick = PickRandom(Wall.brickGrid);
        var oldColour = brick.Colour;
        RepeatUntil("a tap paints one brick", () => brick.Colour != oldColour, () => Tap(brick.Transform.Position));
    }

    void GoDownSlide()
    {
        var slide = Girl.Slide;
        var hasSlid = Watch(() => Girl.CurrentState is SlideAlongPathState);
        bool IsAtSlide() => slide.topAttachpoint.IsOccupiedBy(Girl) || slide.bottomAttachpoint.IsOccupiedBy(Girl);
        RepeatUntil("she slides", hasSlid, () =>
        {
            if (slide.HasRider(Girl) || Girl.IsBusy) Wait(.3f);
            else if (Girl.IsAttached && IsAtSlide())
            {
                TakeScreenshot("Up and down");
                Tap(Girl);
            }
            else Drag(Girl, onto: slide.bottomAttachpoint);
            Wait(.1f);
        });
        TakeScreenshot("Down the slide");
        Wait(.7f);
        TakeScreenshot("Boing!");
        WaitUntil("she has gone round again", () => slide.topAttachpoint.IsOccupiedBy(Girl));
        Wait(.5f);
        TakeScreenshot("Once more?");
    }
}
