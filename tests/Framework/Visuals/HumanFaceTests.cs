using Mobbi;
using Mobbi.Tottle;
using static Mobbi.HumanExpression;

namespace Toybox.Framework.Tests;

public sealed class HumanFaceTests
{
    static readonly Texture openEyes = Texture.FromPixels(width: 1, height: 1, new byte[4]);
    static readonly Texture closedEyes = Texture.FromPixels(width: 1, height: 1, new byte[4]);

    readonly SceneObject head;
    readonly Transform faceMarker;
    readonly ModelRenderer skin;

    public HumanFaceTests()
    {
        World.Start();
        head = new(name: "Head");
        skin = head.Add<ModelRenderer>();
        faceMarker = head.AddChild("Mark").Transform;
    }

    T AddFace<T>() where T : AbstractHumanFace, new() => head.Add<T>(face =>
    {
        face.faceRenderer = skin;
        face.faceExpressionTracker = faceMarker;
        face.eyesOpenTexture = openEyes;
        face.eyesClosedTexture = closedEyes;
    });

    void AssertExpression(Vector3 expression)
    {
        var offset = skin.Material.Properties.GetVector(Surface.DecalOffset);
        Assert.Equal(-100 * expression.X, offset.X, 1e-4f);
        Assert.Equal(100 * expression.Y, offset.Y, 1e-4f);
    }

    [Fact]
    public void Latest_expression_is_shown_first_and_the_previous_one_then_lasts_its_full_time()
    {
        var face = AddFace<MobbiHumanFace>();
        World.Simulate(.1f);
        AssertExpression(Smiling);

        face.PushExpression(Laughing, duration: 2, overwriteAllPrevious: false);
        World.Simulate(1);
        AssertExpression(Laughing);

        face.PushExpression(Surprised, duration: 1, overwriteAllPrevious: false);
        World.Simulate(.9f);
        AssertExpression(Surprised);

        World.Simulate(2);
        AssertExpression(Laughing);

        World.Simulate(.3f);
        AssertExpression(Smiling);
    }

    [Fact]
    public void Expression_can_replace_all_previous_ones()
    {
        var face = AddFace<MobbiHumanFace>();
        face.DefaultExpression = Happy;
        World.Simulate(.1f);

        face.PushExpression(Sad, duration: 9, overwriteAllPrevious: false);
        face.PushExpression(Silly, duration: 9, overwriteAllPrevious: false);
        face.PushExpression(Angry, duration: .5f, overwriteAllPrevious: true);
        World.Simulate(.4f);
        AssertExpression(Angry);

        World.Simulate(.3f);
        AssertExpression(Happy);
    }

    [Fact]
    public void Cleared_expressions_are_no_longer_shown()
    {
        var face = AddFace<MobbiHumanFace>();
        World.Simulate(.1f);

        face.PopExpression();
        face.PushExpression(Sad, duration: 9, overwriteAllPrevious: false);
        face.ClearExpressions();
        World.Simulate(.1f);

        AssertExpression(Smiling);
    }

    [Fact]
    public void Face_changes_only_when_the_marker_rests_on_an_expression()
    {
        Vector3 besideExpression = new(-.003f, .0075f, 0);
        Vector3 withinTolerance = Brave + new Vector3(5e-7f, 0, 0);
        AddFace<MobbiHumanFace>();
        World.Simulate(.1f);
        faceMarker.LocalPosition = Laughing;
        World.Step();
        AssertExpression(Smiling);

        World.Step();
        AssertExpression(Laughing);

        faceMarker.LocalPosition = besideExpression;
        World.Simulate(.1f);
        AssertExpression(Laughing);

        faceMarker.LocalPosition = withinTolerance;
        World.Simulate(.1f);
        AssertExpression(Brave);
    }

    [Fact]
    public void Expression_of_an_inactive_face_lasts_its_full_time_after_the_activation()
    {
        var face = AddFace<MobbiHumanFace>();
        World.Simulate(.1f);
        head.IsActive = false;
        face.PushExpression(Yawning, duration: 1, overwriteAllPrevious: false);
        World.Simulate(2);
        head.IsActive = true;
        World.Simulate(.5f);
        AssertExpression(Yawning);

        World.Simulate(.7f);
        AssertExpression(Smiling);
    }

    [Fact]
    public void Face_blinks_now_and_then_and_opens_its_eyes_again()
    {
        var face = AddFace<MobbiHumanFace>();
        int blinks = 0;
        int closedFrames = 0;

        for (int i = 0; i < 60 * 60; i++)
        {
            bool wereClosed = AreEyesClosed();
            World.Step();
            if (AreEyesClosed()) closedFrames++;
            if (AreEyesClosed() && !wereClosed) blinks++;
        }
        Assert.InRange(blinks, 15, 30);
        Assert.Equal(9, closedFrames / (float)blinks, 1f);

        face.BlinkEyes();
        Assert.True(AreEyesClosed());

        head.IsActive = false;
        Assert.False(AreEyesClosed());

        bool AreEyesClosed() => skin.Material.Properties.GetTexture(Surface.Decal) == closedEyes;
    }

    [Fact]
    public void Face_of_a_small_figure_is_printed_on_its_plastic_material()
    {
        var face = AddFace<TottleHumanFace>();
        face.PushExpression(Cool, duration: 1, overwriteAllPrevious: false);
        World.Simulate(.1f);
        Assert.Equal(new(.5f, .75f), head.Get<KiroPlasticMaterial>()!.DecalOffset);
    }
}
