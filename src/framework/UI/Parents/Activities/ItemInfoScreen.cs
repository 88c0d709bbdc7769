using Mobbi.Analytics;
using Quillmark.Core;
using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Information screen of the parents' area that describes an activity (mini-game).</summary>
public class ItemInfoScreen : Component
{
    public UiLabel titleText = null!;
    public UiLabel sceneText = null!;
    public UiLabel activityDescriptionText = null!;

    public UiButton backButton = null!;

    /// <summary>Parent for the prefab that describes the activity (mini-game).</summary>
    public Transform loadedContentContainer = null!;

    public UiImage activityIconImage = null!;

    public IAPProductData? activityData;

    protected override void OnEnabled()
    {
        backButton.Clicked += Back;
        backButton.IsInteractable = true;
    }

    public void SetItemData(IAPProductData itemData)
    {
        ScreenViews.LogScreenView(InAppLocation.screen_parent_center_activity_info, $"{itemData.iapProductId}");
        activityData = itemData;
        ShowTexts(itemData);
        ShowDescription(itemData);
        ShowIcon(itemData);
    }

    void ShowTexts(IAPProductData itemData)
    {
        titleText.Text = itemData.Title.Replace("\r", "").Replace("\n", "");
        sceneText.Text = itemData.NumScenesString;
        activityDescriptionText.Text = itemData.ShortDescriptionString;
    }

    void ShowDescription(IAPProductData itemData)
    {
        Utils.DestroyAllChildren(loadedContentContainer);
        Assets.Get<IPrefab>(itemData.DescriptionTemplate)?.Instantiate(loadedContentContainer);
    }

    void ShowIcon(IAPProductData itemData)
    {
        if (Assets.Has<Texture>(itemData.ImagePath)) activityIconImage.Texture = Assets.Get<Texture>(itemData.ImagePath);
        else Log.Warning($"[IapItemInfoScreen::SetItemData] No image found for item ({titleText.Text})");
    }

    public void Back() => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    protected override void OnDisabled()
    {
        backButton.Clicked -= Back;
        Utils.DestroyAllChildren(loadedContentContainer);
        // The button is shown here and not in Back, because the hardware back button also closes the screen.
        VantaroButtonManager.Instance?.ShowVantaroButton();
    }
}
