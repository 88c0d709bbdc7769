using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SkyGradientTests
{
    readonly TestActivity activity = new(count: 2);
    readonly PlaySession play;
    readonly GradientSkyboxMaterial material;
    readonly SkyGradientTransitionController controller;

    public SkyGradientTests()
    {
        play = activity.Open();
        material = new SceneObject(name: "Colours").Add<GradientSkyboxMaterial>();
        controller = new SceneObject(name: "Blend").Add<SkyGradientTransitionController>(controller =>
        {
            controller.transitionSystem = activity.System;
            controller.skyMaterial = material;
            controller.skyColorsInSceneOrder =
                [new(RgbaColour.White, RgbaColour.White), new((RgbaColour)Palette.Night, (RgbaColour)Palette.Plum)];
        });
        material.SetColors(RgbaColour.White, RgbaColour.White);
    }

    [Fact]
    public void Sky_colours_blend_into_those_of_the_next_scene_during_a_swipe()
    {
        controller.HandleTransitionStart(1);
        controller.HandleTransitionProgress(.5f);
        Assert.Equal(RgbaColour.Lerp(RgbaColour.White, Palette.Night, .5f), material.TopColor);

        controller.HandleTransitionProgress(1.3f);
        Assert.Equal((RgbaColour)Palette.Plum, material.BottomColor);

        controller.HandleTransitionProgress(-.2f);
        Assert.Equal(RgbaColour.White, material.BottomColor);
    }

    [Fact]
    public void Sky_has_the_colours_of_the_scene_after_a_transition()
    {
        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle);
        Assert.Equal((RgbaColour)Palette.Night, material.TopColor);
    }
}
