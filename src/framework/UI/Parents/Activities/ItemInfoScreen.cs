using Mobbi.Analytics;
using Quillmark.Core;
using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Screen of the parents' area that describes an activity (mini-game).</summary>
public class ItemInfoScreen : Component
{
    public UiLabel titleText = null!;
    public UiLabel sceneText = null!;
    public UiLabel activityDescriptionText = null!;

    public UiButton backButton = null!;

    /// <summary>Parent for the prefab with the description of the activity (mini-game).</summary>
    public Transform loadedContentContainer = null!;

    public UiImage activityIconImage = null!;

    public IAPProductData? activityData;

    protected override void OnEnabled()
    {
        backButton.Clicked += Back;
        backButton.IsInteractable = true;
    }

    public void SetItemData(IAPProductData product)
    {
        ScreenViews.LogScreenView(InAppLocation.screen_parent_center_activity_info, $"{product.iapProductId}");
        activityData = product;
        ShowTexts(product);
        ShowDescription(product);
        ShowIcon(product);
    }

    void ShowTexts(IAPProductData product)
    {
        titleText.Text = product.Title.Replace("\r", "").Replace("\n", "");
        sceneText.Text = product.NumScenesString;
        activityDescriptionText.Text = product.ShortDescriptionString;
    }

    void ShowDescription(IAPProductData product)
    {
        Utils.DestroyAllChildren(loadedContentContainer);
        Assets.Get<IPrefab>(product.DescriptionTemplate)?.Instantiate(loadedContentContainer);
    }

    void ShowIcon(IAPProductData product)
    {
        if (Assets.Has<Texture>(product.ImagePath)) activityIconImage.Texture = Assets.Get<Texture>(product.ImagePath);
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
