using Mobbi.SeasonalHunt;

namespace Mobbi.NumberTrain;

/// <summary>Adds the gift boxes and the bunting that appear when the player has found all hidden items.</summary>
static class HuntCelebration
{
    /// <summary>Adds the gift boxes that roll onto the screen with surprises inside.</summary>
    /// <param name="surprises">Inactive prefabs of the surprises.</param>
    public static void AddBoxes(this UiRect canvas, SeasonalHuntController hunt, SceneObject[] surprises)
    {
        Colour[] papers = [Palette.Poppy, Palette.Ocean, Palette.Leaf];
        hunt.rewardContainers = [.. papers.Select(AddBox)];

        SeasonalHuntRewardContainer AddBox(Colour paper, int index)
        {
            var rect = canvas.AddChild($"Box {index + 1}", new(340));
            rect.Add<UiImage>().Colour = RgbaColour.Clear;
            var box = rect.AddToy(Toy.Present(paper, Palette.Honey), scale: 250, new(0, -150, -60));
            return rect.Add<SeasonalHuntRewardContainer>(container =>
            {
                container.rectTransform = rect;
                container.animator = box.Require<Animator>();
                container.rewardGOs = surprises;
                container.seasonalHuntController = hunt;
            });
        }
    }

    /// <summary>Adds three strings of bunting, which appear at the edges of the screen.</summary>
    public static void AddBunting(this UiRect canvas, SeasonalHuntController hunt)
    {
        var container = canvas.AddChild("Bunting").FillParent();
        container.Add<EasterBunting>(bunting =>
        {
            bunting.seasonalHuntController = hunt;
            bunting.flagLines =
            [
                AddFlagLine(side: 0, hiddenPosition: new(-350, 285)),
                AddFlagLine(side: .5f, hiddenPosition: new(0, 500)),
                AddFlagLine(side: 1, hiddenPosition: new(350, 285)),
            ];
        });

        (UiRect Flags, Vector2 HiddenPosition) AddFlagLine(float side, Vector2 hiddenPosition)
        {
            var flags = container.AddChild("Flags", new(10), default, new(side, 1));
            flags.AddToy(Toy.Bunting(width: 6), scale: 110, new(0, -40, -20));
            return (flags, hiddenPosition);
        }
    }
}
