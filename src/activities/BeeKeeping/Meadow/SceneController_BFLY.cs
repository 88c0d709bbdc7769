using Quillmark.UI;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Controller of the meadow scene. The endless meadow scrolls while the bee stays at the centre of the screen: chunks that leave the screen
/// on one side are moved to the other side.
/// </summary>
public sealed class SceneController_BFLY : AbstractSceneController<SceneController_BFLY>
{
    /// <summary>Width of each chunk of the endless meadow, in units.</summary>
    public float chunkWidth = 16;

    /// <summary>Chunks of the endless meadow, initially from left to right. They are children of the controller's object.</summary>
    public List<Transform> chunkReferences = [];

    /// <summary>Ground and background hills, whose pattern repeats every <see cref="landRepeat"/> units.</summary>
    public Transform land = null!;

    /// <summary>Distance after which the pattern of the <see cref="land"/> repeats, in units.</summary>
    public float landRepeat = 24;

    public BeeKeepingBee_BFLY bee = null!;
    public BeeNavigationController_BFLY beeNavigationController = null!;
    public PollenController_BFLY pollen = null!;
    public Hive_BFLY hive = null!;
    public CelebrationConfetti bigCelebrationParticles = null!;
    public List<Flower_BFLY> flowers = [];
    public List<Colour> flowerColours = [];

    /// <summary>Sparkles that show the player where to steer the bee: to a flower, or to the hive when the bee has enough pollen.</summary>
    public ParticleSystem hintParticles = null!;

    readonly MeadowScroll scroll;
    readonly BeeHint hint;

    public SceneController_BFLY()
    {
        scroll = new(this);
        hint = new(this);
    }

    protected override void OnStarted()
    {
        // The console command remains registered after the scene has been unloaded.
        ConsoleView.RegisterCommand("addPollen", static arguments =>
        {
            bool isValid = int.TryParse(arguments.FirstOrDefault(), out int amount) && amount > 0;
            if (isValid) Instance?.pollen.AddPollen(amount);
        });
        base.OnStarted();
    }

    protected override void Prepare()
    {
        base.Prepare();
        pollen.progressBar.Object.IsActive = false;
        foreach (var flower in flowers) flower.petals.Colour = GameRandom.Pick(flowerColours);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        After(1, () => pollen.progressBar.Object.IsActive = IsActiveScene);
        bigCelebrationParticles.HandleOnTransitionComplete();
        if (!BackgroundMusic.IsAllowed) return;
        Sound.RaiseEvent(BeeSounds.StartFlight, Transform);
        Sound.RaiseEvent(bee.IsInAir ? BeeSounds.InTheAir : BeeSounds.AtRest, Transform);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        bigCelebrationParticles.HandleOnTransitionAway();
        hint.End();
        Sound.RaiseEvent(BeeSounds.EndFlight, Transform);
    }

    public override void HandleTimeOut()
    {
        bee.Wobble();
        if (bee.IsAttached || pollen.IsGoalReached) ShowHint();
    }

    /// <summary>
    /// Shows the player where to steer the bee, with sparkles that fly from the hive to a flower. Called when the player taps the flower.
    /// </summary>
    public void ShowHintAt(Flower_BFLY flower)
    {
        if (!beeNavigationController.IsInputActive) return;
        bee.Wobble();
        ShowHint(flower);
    }

    /// <summary>Shows sparkles that fly from the bee to a flower, or to the hive if the bee has enough pollen.</summary>
    /// <param name="flower">Flower that the sparkles fly to, or null for the nearest flower with pollen.</param>
    public void ShowHint(Flower_BFLY? flower = null)
    {
        flower ??= FindNearestFlower();
        var target = pollen.IsGoalReached ? hive.attachPoint : flower?.attachPoint;
        if (target is not null) hint.Show(target.Transform);
    }

    Flower_BFLY? FindNearestFlower() => flowers.Where(static flower => flower.HasPollen)
        .MinBy(flower => MathF.Abs(flower.attachPoint.Transform.Position.X - bee.Transform.Position.X));

    /// <summary>Scrolls the meadow a little towards a target. Called once per frame.</summary>
    /// <param name="targetPositionX">X coordinate of the target, relative to the centre of the screen.</param>
    public void MoveSceneX(float targetPositionX) => scroll.ScrollTowards(targetPositionX);
}
