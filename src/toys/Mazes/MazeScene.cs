using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Base class for scenes with a maze game. The camera looks along the z axis at the origin, where the visible area is 17 units high. The
/// board is in front of the origin, and derived scenes decorate the space behind it.
/// </summary>
/// <example section="Games" seen="Cars/Maze">See [Mazes](mazes.md)</example>
public abstract class MazeScene : SubScene
{
    /// <summary>Width and height of a maze cell, in canvas units.</summary>
    protected internal const float Cell = 150;

    const float CameraDistance = 30;

    /// <summary>Initial distance between the camera and the canvas, before the board adapts it to the size of the window.</summary>
    const float CanvasDistance = 17.44f;

    /// <summary>Initial width and height of the reward star, in maze cells.</summary>
    const float StarSize = .6f;

    /// <summary>
    /// Adds a complete maze game to the scene. The derived scene must also set <see cref="AbstractMazeController{T}.idleScenery"/>.
    /// </summary>
    protected TGame AddMaze<TGame, TScreen, TPanel>(MazeStyle style)
        where TGame : AbstractMazeController<TGame>, new() where TScreen : MazeChoiceScreen, new() where TPanel : MazeArrowPanel, new()
    {
        FixCamera();
        var canvas = AddCanvas("Maze canvas", new(2400, 1500), CanvasDistance);
        var game = AddController<TGame>();
        MazeBoardBuilder builder = new(this, style);
        var container = canvas.Rect.AddChild("Maze").FillParent();
        game.mazeContainer = container.Object;
        game.board = builder.AddBoard(canvas, container, OwnCamera);
        game.obstacleLayout = builder.AddObstacleLayout(game.board);
        game.pointer = builder.AddPointer(game.board.mazeParent);
        game.buttonPanel = MazeArrowButtons.Add<TGame, TPanel>(container, game, style.ButtonColour);
        game.rewardStar = AddRewardStar(container);
        game.smokeParticles = MazeEffects.AddSmoke(this);
        game.selectionScreenContainer = MazeChoiceBuilder.Build<TScreen>(canvas.Rect, style);
        HideUntilPlayed(game);
        return game;
    }

    /// <summary>Hides the parts of the maze game that are shown only when needed.</summary>
    static void HideUntilPlayed<TGame>(TGame game) where TGame : AbstractMazeController<TGame>
    {
        game.selectionScreenContainer.Object.IsActive = false;
        game.mazeContainer.IsActive = false;
        game.rewardStar.IsActive = false;
    }

    /// <summary>Points the camera straight at the maze, and turns off the view movement when the player tilts the device.</summary>
    void FixCamera()
    {
        // Maze pieces slide along the axes of the world, so the board must not rotate.
        ViewSettings.cameraRef.Position = new(0, 0, -CameraDistance);
        ViewSettings.gyroPivotRef.Position = default;
        ViewSettings.fourToThreeScreenCamOffset = 0;
        OwnCamera.RequireInParents<CameraGyroEffect>().gyroEffectExtent = default;
    }

    /// <summary>
    /// Adds the backdrop of the maze: an upright panel with a pattern that looks like the ground from above. Touches in its lower half kick
    /// up dust.
    /// </summary>
    protected SceneObject AddGround(Pattern pattern)
    {
        const float Height = 30;
        var ground = Add(new WallPanel(pattern) { HasSkirting = false, Height = Height }, new(0, -Height / 2, 1.5f));
        // The collider is in front of the ground, so that objects on the ground do not hide the particles.
        ground.AddTouchArea(new Vector3(64, Height / 2, .1f), new(0, Height / 4, -.6f));
        ground.Add<ParticleFloor>().pattern = pattern;
        return ground;
    }

    /// <summary>Adds a toy to the ground behind the maze, tilted as if seen from above. It plays a sound when tapped.</summary>
    /// <param name="parent">Parent object that shows and hides the toy, or null if the toy is always visible.</param>
    protected SceneObject AddOnGround(Toy toy, float x, float y, float yaw, string sound, float size = 1, SceneObject? parent = null)
    {
        var spot = Add("Spot", new(x, y, 0), new(-14, 0, 0), parent: parent?.Transform);
        var sceneObject = Add(toy, yaw: yaw, scale: size, parent: spot.Transform);
        sceneObject.Add<TapResponse>().sound = sound;
        return sceneObject;
    }

    /// <summary>
    /// Adds an image behind the vehicles on the selection screen, such as a light or a shadow. It fades out together with the panel.
    /// </summary>
    protected static void AddBayPicture(MazeChoiceScreen choice, Texture texture, Vector2 size, Vector2 position)
    {
        var image = choice.selectionPanelImage.Rect.AddImage("Bay", texture, size, position);
        image.ReceivesTouches = false;
        image.Add<LinkedOpacity>().source = choice.selectionPanelImage;
    }

    /// <summary>Adds two confetti cannons below the visible area, in front of the maze.</summary>
    protected ParticleSystem[] AddConfetti() => MazeEffects.AddConfetti(this);

    /// <summary>Adds the celebration effects of the maze game: bubbles, stars, fireworks and confetti.</summary>
    protected MazeCelebrations AddCelebrations() => MazeEffects.AddCelebrations(this);

    static SceneObject AddRewardStar(UiRect container)
    {
        var texture = new Portrait(Toy.Star(hasFace: true)) { Width = 768, Yaw = 0, Pitch = 0 }.CreateTexture();
        var star = container.AddImage("RewardStar", texture, new(StarSize * Cell));
        star.ReceivesTouches = false;
        return star.Object;
    }
}
