using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SkyTransitionTests
{
    [Fact]
    public void Skies_move_with_the_view_and_fade_with_the_distance()
    {
        var activity = new TestActivity(3);
        foreach (string name in activity.Names) activity.With(name, data => data.sky = AddSky(name));
        var play = activity.Open();
        Camera.Main!.Background = RgbaColour.Black;
        activity.System.SetFloatTransitionValue(.25f);
        var skies = activity.System.transitions.Select(data => data!.sky!).ToArray();
        Assert.Equal([.75f, .25f], skies.Take(2).Select(sky => sky.Get<ModelRenderer>()!.Properties.GetFloat(Surface.Alpha)));
        Assert.Equal([true, true, false], skies.Select(sky => sky.RenderersEnabled));
        Assert.Equal(activity.System.cameraWraperTransform.Position.X, skies[1].Transform.Position.X);
        Assert.Equal(RgbaColour.Lerp(new(.1f, 0, 0), new(.2f, 0, 0), .25f), Camera.Main.Background);

        // Between the first sub-scene and the last, the last sky becomes visible.
        activity.System.SetFloatTransitionValue(-.25f);
        Assert.Equal([true, false, true], skies.Select(sky => sky.RenderersEnabled));
    }

    static Sky AddSky(string name)
    {
        var sceneObject = new SceneObject(name: "Sky");
        sceneObject.Add<ModelRenderer>();
        return sceneObject.Add<Sky>(sky =>
        {
            sky.skyGraphicComponents = [sceneObject];
            sky.avgColor = new((name[0] - 'A' + 1) * .1f, 0, 0);
        });
    }
}
