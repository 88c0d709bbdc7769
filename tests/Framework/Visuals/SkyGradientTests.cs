using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SkyGradientTests
{
    [Fact]
    public void Sky_colours_blend_into_those_of_the_next_scene()
    {
        GradientSkyboxMaterial material = null!;
        var activity = new TestActivity(2, system => material = new SceneObject(name: "Colours").Add<GradientSkyboxMaterial>());
        var play = activity.Open();
        var controller = new SceneObject(name: "Blend").Add<SkyGradientTransitionController>(controller =>
        {
            controller.transitionSystem = activity.System;
            controller.skyMaterial = material;
            controller.skyColorsInSceneOrder =
                [new(RgbaColour.White, RgbaColour.White), new((RgbaColour)Palette.Night, (RgbaColour)Palette.Plum)];
        });

        material.SetColors(RgbaColour.White, RgbaColour.White);
        controller.HandleTransitionStart(1);
        controller.HandleTransitionProgress(.5f);
        Assert.Equal(RgbaColour.Lerp(RgbaColour.White, Palette.Night, .5f), material.TopColor);

        controller.HandleTransitionProgress(1.3f);
        Assert.Equal((RgbaColour)Palette.Plum, material.BottomColor);

        controller.HandleTransitionProgress(-.2f);
        Assert.Equal(RgbaColour.White, material.BottomColor);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle);
        Assert.Equal((RgbaColour)Palette.Night, material.TopColor);
    }
}
