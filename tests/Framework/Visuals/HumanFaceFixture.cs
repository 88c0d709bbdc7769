using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a face whose expression is selected by the position of a marker.</summary>
public abstract class HumanFaceFixture
{
    protected static readonly Texture openEyes = Texture.FromPixels(width: 1, height: 1, new byte[4]);
    protected static readonly Texture closedEyes = Texture.FromPixels(width: 1, height: 1, new byte[4]);

    protected readonly SceneObject head;
    protected readonly Transform faceMarker;
    protected readonly ModelRenderer skin;

    protected HumanFaceFixture()
    {
        World.Start();
        head = new(name: "Head");
        skin = head.Add<ModelRenderer>();
        faceMarker = head.AddChild("Mark").Transform;
    }

    protected T AddFace<T>() where T : AbstractHumanFace, new() => head.Add<T>(face =>
    {
        face.faceRenderer = skin;
        face.faceExpressionTracker = faceMarker;
        face.eyesOpenTexture = openEyes;
        face.eyesClosedTexture = closedEyes;
    });

    protected void AssertExpression(Vector3 expression)
    {
        var offset = skin.Material.Properties.GetVector(Surface.DecalOffset);
        Assert.Equal(-100 * expression.X, offset.X, 1e-4f);
        Assert.Equal(100 * expression.Y, offset.Y, 1e-4f);
    }
}
