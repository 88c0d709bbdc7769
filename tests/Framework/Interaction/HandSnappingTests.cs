using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for an item that is dragged into the hands of a character. Anna and Ben stand side by side, and can take a teddy bear.
/// </summary>
public sealed class HandSnappingTests : TeddyTestBase
{
    const float AnnaX = 2.3f;
    const float BenX = 3;
    const float OutOfReach = 5;

    readonly FakeItemHolder anna;
    readonly FakeItemHolder ben;

    public HandSnappingTests()
    {
        anna = AddHolder("Anna", AnnaX);
        ben = AddHolder("Ben", BenX);
    }

    [Fact]
    public void Free_hands_take_precedence_over_pegs()
    {
        var peg = AddPeg("peg", 2, y: -.5f);

        Drag(2, BenX);

        Assert.Equal("begin, Anna reaches, Anna touches, Ben reaches, Ben touches, Anna leaves", TakeEvents());
        Assert.Null(peg.AttachedItem);
    }

    [Fact]
    public void Grip_of_the_item_is_in_the_hands()
    {
        Drag(BenX).Wait(.2f);

        Assert.True(Vector3.Distance(teddy.HoldInHandsRef.Position, ben.ItemHoldParent!.Position) < 1e-4f);
        Assert.True(Angle.Between(teddy.HoldInHandsRef.Rotation, ben.ItemHoldParent.Rotation) < .1f);
    }

    [Fact]
    public void Released_item_is_taken()
    {
        var finger = Drag(BenX);
        TakeEvents();

        finger.Lift();

        Assert.Equal("Ben takes, end", TakeEvents());
    }

    [Fact]
    public void Item_that_is_dropped_on_the_head_of_a_character_is_taken()
    {
        ben.Object.Add<BoxCollider>(static body => body.Size = new(.8f, 4, .8f));

        play.Touch(PixelAt(0)).MoveTo(PixelAt(BenX, 1.7f)).Lift();

        Assert.Equal("begin, Ben reaches, Ben touches, Ben takes, end", TakeEvents());
    }

    [Fact]
    public void Item_that_is_dropped_on_the_feet_of_a_character_glides_into_the_hands()
    {
        const float FeetY = -1.9f;
        ben.Object.Add<BoxCollider>(static body => body.Size = new(.8f, 4, .8f));
        teddy.Object.Add<ModelRenderer>(static bear => bear.Model = Model.Create(static mesh => mesh.AddSphere(default, radius: .5f)));

        var finger = play.Touch(PixelAt(0)).MoveTo(PixelAt(BenX, FeetY));
        finger.Lift();
        Assert.Equal(FeetY, teddy.Transform.Position.Y, .5f);

        play.Wait(.3f);
        Assert.True(Vector3.Distance(teddy.HoldInHandsRef.Position, ben.ItemHoldParent!.Position) < 1e-4f);
    }

    [Fact]
    public void Full_hands_accept_no_further_item()
    {
        GiveTeddyToBen();
        AddSecondTeddy();

        Drag(BenX);

        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Free_hands_beside_full_ones_accept_an_item()
    {
        GiveTeddyToBen();
        AddSecondTeddy();

        Drag(BenX, AnnaX, OutOfReach).Lift();

        Assert.Equal("Anna reaches, Anna touches, Anna leaves", TakeEvents());
    }

    [Fact]
    public void Distance_to_hands_is_measured_from_the_middle_of_the_item()
    {
        // The finger holds the teddy bear by its right edge.
        const float GripOffset = .45f;
        teddy.Item.applyDragOffset = true;

        var finger = play.Touch(PixelAt(GripOffset));
        finger.MoveTo(PixelAt(BenX + .25f + GripOffset), seconds: 0).Wait(2 * Time.FrameSeconds);
        Assert.Equal("begin, Ben reaches, Ben touches", TakeEvents());

        finger.MoveTo(PixelAt(AnnaX - .85f + GripOffset), seconds: 0).Wait(2 * Time.FrameSeconds);
        Assert.Equal("Ben leaves", TakeEvents());
    }

    [Fact]
    public void Item_does_not_alternate_between_the_hands_and_the_finger()
    {
        // In the hands, the teddy bear is turned, so its middle is elsewhere.
        teddy.Object.Get<BoxCollider>()!.Centre = new(0, .4f, 0);

        var finger = Drag(BenX);
        for (float x = BenX; x < OutOfReach; x += .05f) finger.MoveTo(PixelAt(x), seconds: 0).Wait(4 * Time.FrameSeconds);

        Assert.Equal("begin, Ben reaches, Ben touches, Ben leaves", TakeEvents());
    }

    [Fact]
    public void Holder_releases_an_item_that_is_dragged_out_of_its_hands()
    {
        teddy.Transform.Parent = anna.ItemHoldParent;

        Drag(OutOfReach);

        Assert.Equal("begin, Anna leaves", TakeEvents());
    }

    void GiveTeddyToBen()
    {
        Drag(BenX).Lift();
        Assert.EndsWith("Ben takes, end", TakeEvents());
    }

    // Adds a second teddy bear at the initial position of the first one. Only the events of the holders are recorded.
    void AddSecondTeddy()
    {
        TestTeddy.CreateTeddy().Item.AddSnapToCharacters([ben, anna]);
        play.Wait(Time.FrameSeconds);
    }
}
