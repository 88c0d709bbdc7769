using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class BrickButtonTests : BrickMenuFixture
{
    // Time for which the tilt of a menu button is measured, in seconds.
    const float MeasuringTime = .5f;

    [Fact]
    public void Alternating_button_prints_its_bricks_in_turn()
    {
        Texture[] prints = CreatePrints();
        var image = button.Object.Get<UiImage>()!;
        var alternatingButton = button.Object.Add<AlternatingBrickUIElement>(element =>
        {
            element.brickPrefab = button.brickPrefab;
            element.buttonImage = image;
            element.alternatingSprites = prints;
            element.alternatingTextures = prints;
        });

        for (int i = 0; i < 4; i++)
        {
            var brick = alternatingButton.ItemDrop()!;
            Assert.Same(prints[i % 2], brick.Object.Get<Renderer>()!.Material.Properties.GetTexture(Surface.Decal));
            Assert.Same(prints[(i + 1) % 2], image.Texture);
        }
    }

    [Fact]
    public void Alternating_button_supplies_different_bricks_in_turn()
    {
        Texture[] prints = CreatePrints();
        var image = button.Object.Get<UiImage>()!;
        SceneObject blue = Scenes.FindAll<BrickUIElement>().First(other => other != button).brickPrefab;
        var alternatingButton = button.Object.Add<AlternatingPrefabBrickUIElement>(element =>
        {
            element.buttonImage = image;
            element.alternatingSprites = prints;
            element.alternatingPrefabs = [button.brickPrefab, blue];
        });

        Assert.Equal(["Red", "Blue", "Red"], Enumerable.Range(0, 3).Select(_ => alternatingButton.ItemDrop()!.Name));
        Assert.Same(prints[1], image.Texture);
    }

    [Fact]
    public void Buttons_wobble_until_the_player_builds()
    {
        const float JustBefore = .05f;
        var wobble = new SceneObject(name: "Wobble").Add<WobbleController>(controller => controller.wobbleChance = 1);
        wobble.AddElement(button);
        float interval = wobble.delayInSeconds;

        wobble.OnTransitionComplete();
        AssertWobbles();

        Play.Wait(5);
        wobble.WobbleDelay();
        Play.Wait(interval - 2 * MeasuringTime);
        AssertStill();

        Play.Wait(MeasuringTime - JustBefore);
        AssertWobbles();

        for (int i = 0; i < 4; i++) yard.AddToBuilding($"{i}", i - 1.5f, -2);
        Play.Wait(interval - MeasuringTime - 2 * JustBefore);
        AssertStill();
    }

    static Texture[] CreatePrints() => [.. Enumerable.Range(0, 2).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    void AssertWobbles() => Assert.InRange(MeasureMaxTilt(), 8, 18);

    void AssertStill() => Assert.Equal(0, MeasureMaxTilt());

    /// <summary>Returns the maximum tilt of a menu button within the measuring time, in degrees.</summary>
    float MeasureMaxTilt()
    {
        float maxTilt = 0;
        for (float time = 0; time < MeasuringTime - Time.FrameSeconds / 2; time += Time.FrameSeconds)
        {
            Play.Wait(Time.FrameSeconds);
            float tilt = MathF.Abs(GeometryClasses.SignedAngle(button.Transform.LocalEulerAngles.Z));
            maxTilt = MathF.Max(maxTilt, tilt);
        }
        return maxTilt;
    }
}
