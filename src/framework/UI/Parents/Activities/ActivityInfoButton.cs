using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Leads to what parents may know about an activity.</summary>
public class ActivityInfoButton : Component
{
    public IAPProductData productData = null!;

    public UiLabel text = null!;

    public UiButton button = null!;

    public ItemInfoScreen infoScreen = null!;

    /// <summary>Gives way to the other screen.</summary>
    public SceneObject parentCenterScreen = null!;

    public void ShowInfoScreen(IAPProductData data)
    {
        infoScreen.SetItemData(data);
        NavigationUtils.PushScreenToScreenNavigationCommand(infoScreen.Object, parentCenterScreen);
        parentCenterScreen.IsActive = false;
        infoScreen.Object.IsActive = true;
        VantaroButtonManager.Instance?.HideVantaroButton();
    }

    protected override void OnEnabled()
    {
        text.Text = productData.Title;
        button.Clicked += () => ShowInfoScreen(productData);
    }

    protected override void OnDisabled() => button.ClearClicked();
}
