using Mobbi;
using Mobbi.Tottle;
using static Mobbi.HumanExpression;

namespace Toybox.Framework.Tests;

public sealed class HumanFaceTests
{
    static readonly Texture open = Texture.FromPixels(1, 1, new byte[4]);
    static readonly Texture shutEyes = Texture.FromPixels(1, 1, new byte[4]);

    readonly SceneObject head;
    readonly Transform faceMarker;
    readonly ModelRenderer skin;

    public HumanFaceTests()
    {
        World.Start();
        head = new("Head");
        skin = head.Add<ModelRenderer>();
        faceMarker = head.AddChild("Mark").Transform;
    }

    T Face<T>() where T : AbstractHumanFace, new() => head.Add<T>(face =>
        (face.faceRenderer, face.faceExpressionTracker, face.eyesOpenTexture, face.eyesClosedTexture) = (skin, faceMarker, open, shutEyes));

    void AssertExpression(Vector3 expression)
    {
        var offset = skin.Material.Properties.GetVector(Surface.DecalOffset);
        Assert.Equal(-100 * expression.X, offset.X, 1e-4f);
        Assert.Equal(100 * expression.Y, offset.Y, 1e-4f);
    }

    [Fact]
    public void The_newest_expression_is_on_top_and_the_one_below_has_its_whole_time_again()
    {
        var face = Face<MobbiHumanFace>();
        World.Simulate(.1f);
        AssertExpression(Smiling);
        face.PushExpression(Laughing, 2, false);
        World.Simulate(1);
        AssertExpression(Laughing);
        face.PushExpression(Surprised, 1, false);
        World.Simulate(.9f);
        AssertExpression(Surprised);
        World.Simulate(2);
        AssertExpression(Laughing);
        World.Simulate(.3f);
        AssertExpression(Smiling);

        face.DefaultExpression = Happy;
        face.PushExpression(Sad, 9, false);
        face.PushExpression(Silly, 9, false);
        face.PushExpression(Angry, .5f, overwriteAllPrevious: true);
        World.Simulate(.4f);
        AssertExpression(Angry);
        World.Simulate(.3f);
        AssertExpression(Happy);
        face.PopExpression();
        face.PushExpression(Sad, 9, false);
        face.ClearExpressions();
        World.Simulate(.1f);
        AssertExpression(Happy);
    }

    [Fact]
    public void A_face_shows_where_the_mark_rests_on_one_not_on_its_way()
    {
        Face<MobbiHumanFace>();
        World.Simulate(.1f);
        faceMarker.LocalPosition = Laughing;
        World.Step();
        AssertExpression(Smiling);
        World.Step();
        AssertExpression(Laughing);
        faceMarker.LocalPosition = new(-.003f, .0075f, 0);
        World.Simulate(.1f);
        AssertExpression(Laughing);
        faceMarker.LocalPosition = new(-.0024995f, .0075f, 0);
        World.Simulate(.1f);
        AssertExpression(faceMarker.LocalPosition);
    }

    [Fact]
    public void What_is_asked_of_a_sleeping_face_has_its_time_when_it_wakes()
    {
        var face = Face<MobbiHumanFace>();
        World.Simulate(.1f);
        head.IsActive = false;
        face.PushExpression(Yawning, 1, false);
        World.Simulate(2);
        head.IsActive = true;
        World.Simulate(.5f);
        AssertExpression(Yawning);
        World.Simulate(.7f);
        AssertExpression(Smiling);
    }

    [Fact]
    public void It_blinks_now_and_then_and_opens_its_eyes_again()
    {
        var face = Face<MobbiHumanFace>();
        int blinks = 0, shutFrames = 0;
        for (int i = 0; i < 60 * 60; i++)
        {
            bool was = IsShut();
            World.Step();
            if (IsShut()) shutFrames++;
            if (IsShut() && !was) blinks++;
        }
        Assert.InRange(blinks, 15, 30);
        Assert.Equal(9, shutFrames / (float)blinks, 1f);

        face.BlinkEyes();
        Assert.True(IsShut());
        head.IsActive = false;
        Assert.False(IsShut());

        bool IsShut() => skin.Material.Properties.GetTexture(Surface.Decal) == shutEyes;
    }

    [Fact]
    public void A_small_figure_has_its_face_printed_on_plastic()
    {
        var face = Face<TottleHumanFace>();
        face.PushExpression(Cool, 1, false);
        World.Simulate(.1f);
        Assert.Equal(new(.5f, .75f), head.Get<KiroPlasticMaterial>()!.DecalOffset);
    }
}
