using AudioId = Mobbi.FoodFun.TimeToBakeController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>The wheel of cakes. It spins open; the cake that is picked flies to its middle and grows, and then it shuts.</summary>
public sealed class CakeSelectionScreen : BakingComponent
{
    const float OpenSize = 1.92f;
    const float PickedSize = 2.6f;

    /// <summary>Degrees a second at first, and how many of them it loses in each.⧉2</summary>
    const float RotationSpeed = 9 * 60;
    const float Deceleration = 3 * 60;

    static readonly float[] randomRotations = [-75, 100, 190];

    /// <summary>The holders on the wheel, which keep their cakes upright.</summary>
    public Transform[] cakeChoicePositions = [];

    /// <summary>The wheel, and what it stands on, which comes and goes with it.⧉2</summary>
    public Transform selectionGroup = null!;
    public Transform stand = null!;

    /// <summary>Covers the other cakes once one is picked.</summary>
    public SpriteRenderer foregroundWheelImage = null!;

    public KeyCurve scaleCurve = new((0, 0), (.3f, 1.07f), (.5f, .97f), (.7f, 1), (1, 1));

    Transform? activeChoice;
    Transform? previousBakeChoicePosition;

    public bool IsSpinning { get; private set; }

    public void InitializeSelection()
    {
        if (!Game.IsActiveScene) return;
        StopCoroutines();
        selectionGroup.Object.IsActive = true;
        Run(RotateSelectionScreen());
        Over(1.75f, progress => selectionGroup.LocalScale = new(OpenSize * scaleCurve.Evaluate(progress)));
        Game.PlayAudio(AudioId.Item_Selection_Wheel);
    }

    public void SetCakeChoice(TimeToBakeChoice choice)
    {
        if (Game.IsCakeSelected || !Game.IsActiveScene) return;
        StopCoroutines();
        Game.ResetTimeout();
        Turn(0);
        Game.SetCakeChoice(choice);
        Run(HighlightSelectedCake(choice.Transform));
        Game.PlayAudio(AudioId.Item_Select);
    }

    public void SelectionOutro()
    {
        StopCoroutines();
        if (!selectionGroup.Object.IsActive) return;
        Game.PlayAudio(AudioId.Item_Transition);
        ScaleDown(selectionGroup.LocalScale);
    }

    public void DisablePanel()
    {
        StopCoroutines();
        selectionGroup.Object.IsActive = false;
    }

    public void SignalTimeOut()
    {
        Game.PlayAudio(AudioId.time_out_prompt);
        Run(Wobbles.WobbleInTurn(cakeChoicePositions));
    }

    /// <summary>Puts the cake that was picked back on the wheel.</summary>
    public void ResetValues()
    {
        foregroundWheelImage.Colour = foregroundWheelImage.Colour.WithAlpha(0);
        activeChoice?.PlaceOn(previousBakeChoicePosition!);
        activeChoice?.Require<SpriteRenderer>().SortingOrder = 0;
        activeChoice = null;
    }

    protected override void OnLateUpdate()
    {
        stand.Object.IsActive = selectionGroup.Object.IsActive;
        stand.LocalScale = selectionGroup.LocalScale / OpenSize;
    }

    void Turn(float degrees)
    {
        IsSpinning = degrees != 0;
        selectionGroup.Rotate(z: -degrees);
        foreach (var holder in cakeChoicePositions) holder.Rotation = Transform.Rotation;
    }

    Coroutine ScaleDown(Vector3 start) =>
        Over(.3f, progress => selectionGroup.LocalScale = start * scaleCurve.Evaluate(1 - progress), onComplete: () =>
        {
            DisablePanel();
            if (Game is { IsCakeSelected: true, IsActiveScene: true }) Game.IntroAnimateUIElements();
        });

    IEnumerator<Wait> RotateSelectionScreen()
    {
        Turn(Chance.Pick(randomRotations));
        for (float speed = RotationSpeed; speed > 0; speed -= Deceleration * Time.Delta)
        {
            Turn(speed * Time.Delta);
            yield return Wait.Frame;
        }
        Turn(0);
    }

    IEnumerator<Wait> HighlightSelectedCake(Transform choice)
    {
        activeChoice = choice;
        previousBakeChoicePosition = choice.Parent;
        choice.Parent = foregroundWheelImage.Transform;
        choice.Require<SpriteRenderer>().SortingOrder = foregroundWheelImage.SortingOrder + 1;
        var start = choice.Position;
        var target = foregroundWheelImage.Transform.Position;
        yield return Over(.5f, progress =>
        {
            choice.Position = Curves.Throw(start, target, 1, progress);
            choice.LocalScale = new(float.Lerp(1, PickedSize, progress) + .25f * Curves.Arc(progress));
            foregroundWheelImage.Colour = foregroundWheelImage.Colour.WithAlpha(progress);
        });
        yield return Wait.Seconds(.5f);
        SelectionOutro();
    }
}
