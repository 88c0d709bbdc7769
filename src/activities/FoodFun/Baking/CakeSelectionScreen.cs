using AudioId = Mobbi.FoodFun.TimeToBakeController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>Cake selection wheel. Spins as it opens. The chosen cake flies to the centre and grows, and then the wheel closes.</summary>
public sealed class CakeSelectionScreen : BakingComponent
{
    const float OpenSize = 1.92f;
    const float PickedSize = 2.6f;

    /// <summary>Transforms that hold the cakes on the wheel. They stay upright while the wheel rotates.</summary>
    public Transform[] cakeChoicePositions = [];

    /// <summary>The wheel with its cakes, but without its stand.</summary>
    public Transform selectionGroup = null!;

    /// <summary>Stand of the wheel. Shown and scaled together with the wheel.</summary>
    public Transform stand = null!;

    /// <summary>Renderer for the disc that covers the other cakes once the player has chosen one.</summary>
    public SpriteRenderer foregroundWheelImage = null!;

    public KeyframeCurve scaleCurve = new((0, 0), (.3f, 1.07f), (.5f, .97f), (.7f, 1), (1, 1));

    /// <summary>Chosen cake and its original place on the wheel, or null if the player has not chosen one yet.</summary>
    (Transform Cake, Transform Place)? activeChoice;

    public bool IsSpinning { get; private set; }

    public void InitializeSelection()
    {
        if (!Game.IsActiveScene) return;
        StopCoroutines();
        selectionGroup.Object.IsActive = true;
        RunCoroutine(RotateSelectionScreen());
        Over(1.75f, progress => selectionGroup.LocalScale = new(OpenSize * scaleCurve.Evaluate(progress)));
        Game.PlayAudio(AudioId.Item_Selection_Wheel);
    }

    IEnumerator<Wait> RotateSelectionScreen()
    {
        IsSpinning = true;
        yield return Wait.For(new WheelSpin(this).Play());
        IsSpinning = false;
    }

    public void SetCakeChoice(TimeToBakeChoice choice)
    {
        if (Game.IsCakeSelected || !Game.IsActiveScene) return;
        StopCoroutines();
        TurnCakesUpright();
        Game.ResetTimeout();
        IsSpinning = false;
        Game.SetCakeChoice(choice);
        RunCoroutine(HighlightSelectedCake(choice.Transform));
        Game.PlayAudio(AudioId.Item_Select);
    }

    /// <summary>Turns all cakes on the wheel upright, after a rotation of the wheel or in the middle of a wobble.</summary>
    internal void TurnCakesUpright()
    {
        foreach (var holder in cakeChoicePositions) holder.Rotation = Transform.Rotation;
    }

    IEnumerator<Wait> HighlightSelectedCake(Transform choice)
    {
        activeChoice = (choice, choice.Parent!);
        choice.Parent = foregroundWheelImage.Transform;
        choice.Require<SpriteRenderer>().SortingOrder = foregroundWheelImage.SortingOrder + 1;
        var start = choice.Position;
        var target = foregroundWheelImage.Transform.Position;
        yield return Over(.5f, progress =>
        {
            choice.Position = Curves.GetThrowPosition(start, target, height: 1, progress);
            choice.LocalScale = new(float.Lerp(1, PickedSize, progress) + .25f * Curves.Arc(progress));
            foregroundWheelImage.Colour = foregroundWheelImage.Colour.WithAlpha(progress);
        });
        yield return Wait.Seconds(.5f);
        SelectionOutro();
    }

    public void SelectionOutro()
    {
        StopCoroutines();
        if (!selectionGroup.Object.IsActive) return;
        Game.PlayAudio(AudioId.Item_Transition);
        ScaleDown(selectionGroup.LocalScale);
    }

    Coroutine ScaleDown(Vector3 start) =>
        Over(.3f, progress => selectionGroup.LocalScale = start * scaleCurve.Evaluate(1 - progress), onComplete: () =>
        {
            DisablePanel();
            if (Game is { IsCakeSelected: true, IsActiveScene: true }) Game.IntroAnimateUIElements();
        });

    public void DisablePanel()
    {
        StopCoroutines();
        selectionGroup.Object.IsActive = false;
    }

    public void SignalTimeOut()
    {
        Game.PlayAudio(AudioId.time_out_prompt);
        RunCoroutine(WobbleAnimation.WobbleInTurn(cakeChoicePositions));
    }

    /// <summary>Returns the chosen cake to its place on the wheel.</summary>
    public void ResetValues()
    {
        foregroundWheelImage.Colour = foregroundWheelImage.Colour.WithAlpha(0);
        if (activeChoice is not { } choice) return;
        choice.Cake.AttachTo(choice.Place);
        choice.Cake.Require<SpriteRenderer>().SortingOrder = 0;
        activeChoice = null;
    }

    protected override void OnLateUpdate()
    {
        stand.Object.IsActive = selectionGroup.Object.IsActive;
        stand.LocalScale = selectionGroup.LocalScale / OpenSize;
    }
}
