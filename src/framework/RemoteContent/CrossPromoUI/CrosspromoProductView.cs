using Quillmark.Crosspromo;
using Quillmark.Device;

namespace Quillmark.CrossPromoUI;

/// <summary>One other app with its icon and name. A tap leads through the parents' gate to its page in the store.</summary>
public sealed class CrosspromoProductView : Component, ICrosspromoProductView
{
    public UiLabel title = null!;
    public UiLabel preorderTabText = null!;

    public UiImage icon = null!;

    public SceneObject loadingIcon = null!;
    public SceneObject preorderTab = null!;

    public Texture? failToLoadIcon;

    public IHostAppServices? hostAppServices;

    public ILocalizationService? localizationService;

    IProduct? product;
    IIconDownloadService iconDownloadService = null!;
    Coroutine? iconLoading;
    bool initializationDone;

    public void Init(IProduct product, IIconDownloadService iconDownloadService)
    {
        this.product = product;
        this.iconDownloadService = iconDownloadService;
        UpdateTexts(product);
        preorderTab.IsActive = product.InPreorder;
        initializationDone = false;
        Restart(ref iconLoading, LoadIcon(product));
    }

    public void OpenProductLink()
    {
        if (product is not { } wanted) return;
        hostAppServices?.ShowAgeGate(hasPassed =>
        {
            if (hasPassed) ExternalLinks.OpenPage(wanted.Url);
        });
    }

    protected override void OnCreated()
    {
        if (hostAppServices is null) Log.Error("hostAppServices not set in CrosspromoProductView, further errors will probably occur!");
        if (Object.Get<UiButton>() is { } button) button.Clicked += OpenProductLink;
    }

    protected override void OnEnabled()
    {
        if (product is null) return;
        // The language may have changed.
        if (initializationDone) UpdateTexts(product);
        else Init(product, iconDownloadService);
    }

    void UpdateTexts(IProduct shown)
    {
        title.Text = localizationService?.GetLocalizedProductName(shown) ?? shown.Name;
        preorderTabText.Text = localizationService?.GetLocalizedText(ILocalizationService.LocalizationKey.Preorder) ?? "";
    }

    IEnumerator<Wait> LoadIcon(IProduct shown)
    {
        using var request = iconDownloadService.GetIconTexture(shown, preferSmallerVersion: false);
        if (request.Texture is null) yield return Wait.While(request.MoveNext);
        icon.Texture = request.Texture ?? failToLoadIcon;
        loadingIcon.IsActive = false;
        initializationDone = true;
    }
}
