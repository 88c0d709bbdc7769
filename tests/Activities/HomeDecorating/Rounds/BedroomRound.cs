using Mobbi.Tottle.States;
using Toybox.Toys.Household;

namespace Mobbi.HomeDecorating.Tests;

/// <summary>
/// Automated playthrough of the bedroom: paints the wall, lets the girl climb her slide and slide down, and switches on the star.
/// </summary>
sealed class BedroomRound() : Round("HomeDecorating/Bedroom")
{
    HomeDecoratingBedroomSceneController room = null!;

    HomeDecoratingBedroomTottle Girl => room.wrennaBedroomTottle;

    protected override void Play()
    {
        room = Require<HomeDecoratingBedroomSceneController>();
        Show("A wall to paint");
        Paint();
        Slide();
        var star = Require<HomeDecoratingStarLightBrick>();
        Until("the star shines", () => star.star.IsOn, () => Tap(star));
        Wait(1.2f);
        Show("Stars on the walls");
        Tap(Require<TappableEffect>("Chest"));
        Wait(.7f);
        Show("More stars");
        Reward("it is dark again", () => !star.star.IsOn);
    }

    void Paint()
    {
        var wall = room.colorWall;
        for (int row = 0; row < 3; row++)
        {
            var bricks = wall.brickGrid.Skip(row * wall.columns).Take(wall.columns).ToList();
            var before = bricks.ConvertAll(static brick => brick.Colour);
            Until("a whole row has other colours", () => bricks.Zip(before).All(static pair => pair.First.Colour != pair.Second), () =>
            {
                Target first = bricks[0].Transform.Position;
                DragAlong(first.Named($"row {row + 1} of the wall"), [bricks[^1].Transform.Position], secondsEach: .8f);
                Wait(.3f);
            });
        }
        Show("One sweep, one row");
        var single = AnyOf(wall.brickGrid);
        var colour = single.Colour;
        Until("a tap paints one brick", () => single.Colour != colour, () => Tap(single.Transform.Position));
    }

    void Slide()
    {
        var slide = Girl.Slide;
        var slides = Watch(() => Girl.CurrentState is SlideAlongPathState);
        Until("she slides", slides, () =>
        {
            if (slide.HasRider(Girl) || Girl.IsBusy) Wait(.3f);
            else if (Girl.IsAttached && (slide.topAttachpoint.IsOccupiedBy(Girl) || slide.bottomAttachpoint.IsOccupiedBy(Girl)))
            {
                Show("Up and down");
                Tap(Girl);
            }
            else Drag(Girl, onto: slide.bottomAttachpoint);
            Wait(.1f);
        });
        Show("Down the slide");
        Wait(.7f);
        Show("Boing!");
        WaitUntil("she has gone round again", () => slide.topAttachpoint.IsOccupiedBy(Girl));
        Wait(.5f);
        Show("Once more?");
    }
}
