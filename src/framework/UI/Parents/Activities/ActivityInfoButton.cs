using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Button in the parents' area that opens the information screen of an activity (mini-game).</summary>
public class ActivityInfoButton : Component
{
    public IAPProductData productData = null!;

    public UiLabel text = null!;

    public UiButton button = null!;

    public ItemInfoScreen infoScreen = null!;

    /// <summary>Main screen of the parents' area. Hidden while the information screen is open.</summary>
    public SceneObject parentCenterScreen = null!;

    protected override void OnEnabled()
    {
        text.Text = productData.Title;
        button.Clicked += () => ShowInfoScreen(productData);
    }

    public void ShowInfoScreen(IAPProductData product)
    {
        infoScreen.SetItemData(product);
        NavigationUtils.PushScreenToScreenNavigationCommand(infoScreen.Object, parentCenterScreen);
        parentCenterScreen.IsActive = false;
        infoScreen.Object.IsActive = true;
        VantaroButtonManager.Instance?.HideVantaroButton();
    }

    protected override void OnDisabled() => button.ClearClicked();
}
