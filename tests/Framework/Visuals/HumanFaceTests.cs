using Mobbi;
using Mobbi.Tottle;
using static Mobbi.HumanExpression;

namespace Toybox.Framework.Tests;

public sealed class HumanFaceTests : HumanFaceFixture
{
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
