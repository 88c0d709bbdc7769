namespace Mobbi.FoodFun;

/// <summary>The cake van's tray, from which the player picks a cake. Only one of the cakes matches the customer's order.</summary>
public sealed class CakeChoicePanel : Component
{
    /// <summary>X positions of the slots on the tray, for one to five slots.</summary>
    static readonly float[][] slotPositions =
        [[0], [-.6f, .6f], [-1.25f, 0, 1.25f], [-1.8f, -.6f, .6f, 1.8f], [-2.5f, -1.25f, 0, 1.25f, 2.5f]];

    public CakeAwayCakeSelection[] cakeSelectionOptions = [];
    public ModelRenderer cakeBackgroundUI = null!;

    /// <summary>Background models of the tray, for one to five slots.</summary>
    public Model[] cakeBackgroundUISizes = [];

    Coroutine? scaling;
    Coroutine? reminder;

    public bool IsVisible => Object.IsActive;

    public CakeAwayCakeSelection? CorrectCakeChoice { get; private set; }

    public void ShowOptions(int numOptions, CakeAwayOrder wanted, IEnumerable<CakeAwayOrder> orders)
    {
        Object.IsActive = true;
        LayOutOptions(numOptions, wanted, orders);
        Transform.LocalScale = Vector3.Zero;
        ScaleUI(duration: .6f, targetScale: 1);
        Restart(ref reminder, PromptAfterTimeout());
    }

    void LayOutOptions(int numOptions, CakeAwayOrder wanted, IEnumerable<CakeAwayOrder> orders)
    {
        cakeBackgroundUI.Model = cakeBackgroundUISizes[numOptions - 1];
        List<CakeAwayOrder> wrong = [.. orders.Where(order => order != wanted)];
        GameRandom.Shuffle(wrong);
        CorrectCakeChoice = PickCorrectSlot(numOptions);
        foreach (var (i, slot) in cakeSelectionOptions.Index())
        {
            slot.Object.IsActive = i < numOptions;
            if (i >= numOptions) continue;
            slot.Transform.SetLocalTransform(new(slotPositions[numOptions - 1][i], .7f, 0), Quaternion.Identity, Vector3.One);
            slot.AssignCake(slot == CorrectCakeChoice ? wanted : wrong[i]);
        }
    }

    /// <summary>Picks a random slot for the ordered cake. Each slot is as likely as all slots to its right combined.</summary>
    CakeAwayCakeSelection PickCorrectSlot(int numOptions)
    {
        int index = 0;
        while (index < numOptions - 1 && !GameRandom.Happens(.5f)) index++;
        return cakeSelectionOptions[index];
    }

    /// <summary>Animates the tray to a target scale with a slight overshoot.</summary>
    void ScaleUI(float duration, float targetScale, Action? onComplete = null)
    {
        float start = Transform.LocalScale.X;
        Over(ref scaling, duration,
            progress => Transform.LocalScale = new(float.Lerp(start, targetScale, progress) + .5f * Curves.Arc(progress)), onComplete);
    }

    IEnumerator<Wait> PromptAfterTimeout()
    {
        const float PromptInterval = 9;
        while (true)
        {
            yield return Wait.Seconds(PromptInterval);
            CakeAwayController.Instance.PlayAudio(CakeAwayController.AudioId.MenuPanelSound);
            foreach (var slot in cakeSelectionOptions) slot.WobbleCakeChoiceUI();
        }
    }

    public void Hide() => ScaleUI(duration: .4f, targetScale: 0, onComplete: () => Object.IsActive = false);
}
