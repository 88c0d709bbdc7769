using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the cross-fade between the skies of three sub-scenes during a transition.</summary>
public sealed class SkyTransitionTests
{
    static readonly RgbaColour[] skyColours = [new(.1f, 0, 0), new(.2f, 0, 0), new(.3f, 0, 0)];

    readonly TransitionSystem transitions;
    readonly Sky[] skies;

    public SkyTransitionTests()
    {
        var activity = new TestActivity(skyColours.Length);
        for (int i = 0; i < skyColours.Length; i++)
        {
            var colour = skyColours[i];
            activity.With(activity.Names[i], data => data.sky = AddSky(colour));
        }
        activity.Open();
        Camera.Main!.Background = RgbaColour.Black;
        transitions = activity.System;
        skies = [.. transitions.transitions.Select(static data => data!.sky!)];
    }

    [Fact]
    public void Skies_fade_with_their_distance()
    {
        transitions.SetFloatTransitionValue(.25f);

        Assert.Equal(.75f, GetAlpha(skies[0]));
        Assert.Equal(.25f, GetAlpha(skies[1]));
    }

    [Fact]
    public void Only_the_skies_of_the_two_nearest_sub_scenes_are_visible()
    {
        transitions.SetFloatTransitionValue(.25f);
        Assert.Equal([true, true, false], skies.Select(static sky => sky.RenderersEnabled));

        // The view wraps around: the last sub-scene is to the left of the first.
        transitions.SetFloatTransitionValue(-.25f);
        Assert.Equal([true, false, true], skies.Select(static sky => sky.RenderersEnabled));
    }

    [Fact]
    public void Sky_moves_with_the_view()
    {
        transitions.SetFloatTransitionValue(.25f);

        Assert.Equal(transitions.cameraWraperTransform.Position.X, skies[1].Transform.Position.X);
    }

    [Fact]
    public void Background_colour_is_mixed_from_the_visible_skies()
    {
        transitions.SetFloatTransitionValue(.25f);

        Assert.Equal(RgbaColour.Lerp(skyColours[0], skyColours[1], .25f), Camera.Main!.Background);
    }

    static float GetAlpha(Sky sky) => sky.Get<ModelRenderer>()!.Properties.GetFloat(Surface.Alpha);

    static Sky AddSky(RgbaColour averageColour)
    {
        var sceneObject = new SceneObject(name: "Sky");
        sceneObject.Add<ModelRenderer>();
        return sceneObject.Add<Sky>(sky =>
        {
            sky.skyGraphicComponents = [sceneObject];
            sky.avgColor = averageColour;
        });
    }
}
