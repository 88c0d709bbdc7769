/*
 * Takes each model through a round: Begin shows it and lets it explode after a moment, the model
 * calls back through IFreeBuildController while it is rebuilt, and Celebrate lets it dance, resets
 * it and begins with the next. The field current picks both the model and its design, so the two
 * lists must have the same order and length and may not be empty.
 */
using Mobbi;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>
/// Leads through its models, one after the other and from the beginning again: each flies apart, is rebuilt, and then dances.
/// </summary>
sealed class ModelTable : Component, IFreeBuildController
{
    /// <summary>
    /// Seconds. The dance itself takes one second less than Party, which leaves room for the pause
    /// before it and the shrinking after it.
    /// </summary>
    const float LookAtIt = 1.6f, Party = 6.5f;

    public List<BuildBlueprint> models = [];

    /// <summary>What the models were made to, in the same order.</summary>
    public List<BrickModel> designs = [];

    public KiroBrick? table;

    /// <summary>Takes the shape of the brick that belongs there.</summary>
    public ModelRenderer? ghost;

    public List<ParticleSystem> confetti = [];

    public List<Onlooker> onlookers = [];

    int current;

    BuildBlueprint Model => models[current];

    KeyCurve IFreeBuildController.HighlightAnimation => BrickCurves.Grow;

    bool IFreeBuildController.Is3DObjectBehindUI(Transform thing) => false;

    /// <summary>
    /// The choice is an index into the design's parts. The one ghost is reshaped for each hint, in
    /// a paler colour than the real brick.
    /// </summary>
    SceneObject IFreeBuildController.HighlightOption(int choice)
    {
        var part = designs[current].Parts[choice];
        (ghost!.Model, ghost.Colour) = (part.Shape.Model, part.Colour.Mix(Palette.Milk, .35f));
        return ghost.Object;
    }

    void IFreeBuildController.PlayPromptAudio() => Sound.Play("brick_prompt");

    void IFreeBuildController.PlayExplodingAudio() => Sound.Play("brick_transition");

    void IFreeBuildController.PlayTapAudio() => Sound.Play("sfx_default_brick_movement_01");

    void IFreeBuildController.PlayMultiBlueprintSpawnAudio() => Sound.Play("star_appear");

    void IFreeBuildController.PlayAudio(SoundClip? clip) => this.Get<SoundSource>()!.PlayOneShot(clip);

    void IFreeBuildController.CheckOnComplete() => Model.Complete();

    /// <summary>
    /// Starts the private coroutine of the same name; the interface's method only sets it going.
    /// </summary>
    void IFreeBuildController.Celebrate() => Run(Celebrate());

    protected override void OnStarted()
    {
        // Done once for all models, before the first begins, so that later rounds don't add a
        // second handler. The answer waits a frame, until the click has had its effect and shows
        // whether the brick is still loose.
        foreach (var model in models)
            foreach (var brick in model.BuildComponenets.OfType<KiroPlasticBrickWithClickEvent>())
                brick.onClick += () => Run(Utils.DoNextFrame(() => Answer(brick)));
        Begin();
    }

    // It is not its turn, but nobody is left without an answer.
    static void Answer(KiroPlasticBrickWithClickEvent brick)
    {
        // A brick that the click has put in place, or one that physics doesn't move, gets no hop.
        if (!brick.IsLooseBrick() || brick.Rigidbody is not { IsFree: true } body) return;
        (body.Velocity, body.Spin) = (new(0, 3, 0), new(0, 0, Chance.Between(-60, 60f)));
        Sound.Play("brick_unclick", brick.Transform);
    }

    void Begin()
    {
        // The model has to be active and know its controller before it can explode. The delay
        // leaves time to see what it should become.
        Model.Object.IsActive = true;
        Model.Initialize(this);
        CallAfter(LookAtIt, Model.ExplodeBlocks);
    }

    IEnumerator<Wait> Celebrate()
    {
        foreach (var cannon in confetti) cannon.Play();
        Sound.Play("StarCelebration");
        Sound.Play("CelebrationKidsCheer", delay: .4f);
        foreach (var onlooker in onlookers) onlooker.Cheer();
        // Its bricks hang on it again, and it comes alive.
        yield return Wait.Seconds(.3f);
        Model.CheckRemoveOldBuild();
        // Each hop is measured from this place, so that the model doesn't drift.
        var place = Model.Transform.Position;
        for (float time = 0; time < Party - 1; time += Time.Delta)
        {
            // Two hops a second, leaning to one side and then the other. At .25 seconds beat is .5
            // and hop is 1, so the model is .7 up and leans 5 degrees; at .75 it leans the other
            // way.
            float beat = time * 2 % 1, hop = 4 * beat * (1 - beat), lean = MathF.Floor(time * 2) % 2 == 0 ? 1 : -1;
            Model.Transform.SetPose(place + new Vector3(0, .7f * hop, 0), Angle.Turn(0, 0, 5 * lean * hop));
            yield return Wait.Frame;
        }
        // The dance may end in mid-hop, so it is set down straight before it shrinks.
        Model.Transform.SetPose(place, Quaternion.Identity);
        yield return Wait.For(Run(Utils.DoActionForDuration(.35f, share => Model.Transform.LocalScale = new(1 - share * share))));
        Model.BuildReset();
        Model.Object.IsActive = false;
        // Puts the table back among the anchored bricks, so that the next model has its lowest
        // row.
        BrickBuilding.Instance!.AnchoredKiroBricks.Add(table!);
        // After the last model comes the first again: with two of them 0, 1, 0.
        current = (current + 1) % models.Count;
        Begin();
    }
}
