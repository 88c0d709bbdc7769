using Mobbi.UI;
using Toybox.Toys.Parts;

namespace Toybox.Game;

/// <summary>Builds the cells of the main menu carousel: bricks with a picture of an activity on the front.</summary>
static class ActivityCell
{
    const float PictureSize = 1.44f;
    const float BrickSize = PictureSize + .14f;
    const float Thickness = .3f;

    static readonly Model brick = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(0, -BrickSize / 2, 0);
        mesh.AddStandingBox(new(BrickSize, BrickSize, Thickness), edgeRadius: .09f);
        mesh.AddPegs(width: 2, depth: 1, BrickSize + Grid.Gap);
    });

    /// <summary>Adds the inactive cell prefab that the carousel instantiates for each activity.</summary>
    public static MainMenuCoverFlowCell AddTemplate(Scene scene)
    {
        var sceneObject = scene.Add("Activity");
        sceneObject.IsActive = false;
        sceneObject.Layer = ActivityCarousel.Layer;
        var cell = sceneObject.Add<MainMenuCoverFlowCell>();
        sceneObject.Add<BoxCollider>().Size = new(PictureSize + .2f, PictureSize + .3f, Thickness);
        var body = AddBrick(sceneObject);
        cell.spriteRenderer = AddPicture(body, "Picture", new(0, 0, -.02f), PictureSize);
        cell.comingSoon = AddBadge(body, "Coming", x: .56f, y: -.52f, Assets.Get<Texture>("Pictures/Egg")).Object;
        var star = AddBadge(body, "New", x: .62f, y: .61f, UiTextures.Star);
        star.Colour = Palette.Carrot;
        star.Object.Add<NewContentBadge>().rotatingStar = star.Transform;
        cell.newContent = star.Object;
        return cell;
    }

    /// <summary>Adds a badge in front of the picture, at its right edge.</summary>
    static SpriteRenderer AddBadge(SceneObject brick, string name, float x, float y, Texture? texture)
    {
        var badge = AddPicture(brick, name, new(x, y, -.08f), size: .5f);
        badge.Texture = texture;
        badge.SortingOrder = 1;
        return badge;
    }

    static SceneObject AddBrick(SceneObject cell)
    {
        var body = cell.AddChild("Brick");
        body.Add<IdlePulse>();
        body.Add<ModelRenderer>(renderer =>
        {
            renderer.Model = brick;
            renderer.Colour = Palette.Honey;
        });
        return body;
    }

    /// <summary>Adds a square picture to the front of a brick.</summary>
    /// <param name="position">Position relative to the centre of the brick's front face.</param>
    static SpriteRenderer AddPicture(SceneObject brick, string name, Vector3 position, float size)
    {
        var picture = brick.AddChild(name, position - new Vector3(0, 0, Thickness / 2)).Add<SpriteRenderer>();
        picture.Size = new(size);
        return picture;
    }
}
