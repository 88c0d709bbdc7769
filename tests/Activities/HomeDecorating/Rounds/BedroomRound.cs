using Mobbi.Tottle.States;
using Toybox.Toys.Household;

namespace Mobbi.HomeDecorating.Tests;

/// <summary>Paints the wall, sends the girl up her slide and down, sees her go round again, and lets the star shine.</summary>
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
            var line = wall.brickGrid.Skip(row * wall.columns).Take(wall.columns).ToList();
            var before = line.ConvertAll(static brick => brick.Colour);
            Until("a whole row has other colours",
                () => line.Select(static (brick, i) => (brick, i)).All(one => one.brick.Colour != before[one.i]), () =>
            {
                Target first = line[0].Transform.Position;
                DragAlong(first.Named($"row {row + 1} of the wall"), [line[^1].Transform.Position], .8f);
                Wait(.3f);
            });
        }
        Show("One sweep, one row");
        var one = AnyOf(wall.brickGrid);
        var colour = one.Colour;
        Until("a tap paints one brick", () => one.Colour != colour, () => Tap(one.Transform.Position));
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
