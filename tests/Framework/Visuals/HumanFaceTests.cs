using Mobbi;
using Mobbi.Tottle;
using static Mobbi.HumanExpression;

namespace Toybox.Framework.Tests;

public sealed class HumanFaceTests : HumanFaceFixture
{
    bool AreEyesClosed => skin.Material.Properties.GetTexture(Surface.Decal) == closedEyes;

    [Fact]
    public void Face_changes_when_the_marker_rests_on_an_expression()
    {
        AddFace<MobbiHumanFace>();
        World.Simulate(.1f);

        faceMarker.LocalPosition = Laughing;
        World.Step();
        AssertExpression(Smiling);

        World.Step();
        AssertExpression(Laughing);
    }

    [Fact]
    public void Marker_beside_an_expression_does_not_change_the_face()
    {
        Vector3 besideExpression = new(-.003f, .0075f, 0);
        AddFace<MobbiHumanFace>();
        faceMarker.LocalPosition = Laughing;
        World.Simulate(.1f);

        faceMarker.LocalPosition = besideExpression;
        World.Simulate(.1f);

        AssertExpression(Laughing);
    }

    [Fact]
    public void Marker_can_deviate_slightly_from_an_expression()
    {
        AddFace<MobbiHumanFace>();

        faceMarker.LocalPosition = Brave + new Vector3(5e-7f, 0, 0);
        World.Simulate(.1f);

        AssertExpression(Brave);
    }

    [Fact]
    public void Face_blinks_now_and_then()
    {
        AddFace<MobbiHumanFace>();
        int blinks = 0;
        int closedFrames = 0;
        bool wereClosed = false;

        for (float elapsed = 0; elapsed < 60; elapsed += Time.FrameSeconds)
        {
            World.Step();
            if (AreEyesClosed) closedFrames++;
            if (AreEyesClosed && !wereClosed) blinks++;
            wereClosed = AreEyesClosed;
        }

        Assert.InRange(blinks, 15, 30);
        Assert.Equal(9, closedFrames / (float)blinks, 1f);
    }

    [Fact]
    public void Deactivated_face_opens_its_eyes()
    {
        var face = AddFace<MobbiHumanFace>();
        World.Step();
        face.BlinkEyes();
        Assert.True(AreEyesClosed);

        head.IsActive = false;

        Assert.False(AreEyesClosed);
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
