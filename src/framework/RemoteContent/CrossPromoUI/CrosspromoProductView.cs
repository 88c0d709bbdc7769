using Quillmark.Crosspromo;
using Quillmark.Device;

namespace Quillmark.CrossPromoUI;

/// <summary>Icon and name of another app in the cross-promotion. A tap opens the app's store page, after the age gate.</summary>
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

    protected override void OnCreated()
    {
        if (hostAppServices is null) Log.Error("hostAppServices not set in CrosspromoProductView, further errors will probably occur!");
        if (Object.Get<UiButton>() is { } button) button.Clicked += OpenProductLink;
    }

    public void Init(IProduct product, IIconDownloadService iconDownloadService)
    {
        this.product = product;
        this.iconDownloadService = iconDownloadService;
        Show(product);
    }

    void Show(IProduct product)
    {
        UpdateTexts(product);
        preorderTab.IsActive = product.InPreorder;
        initializationDone = false;
        Restart(ref iconLoading, LoadIcon(product));
    }

    void UpdateTexts(IProduct product)
    {
        title.Text = localizationService?.GetLocalizedProductName(product) ?? product.Name;
        preorderTabText.Text = localizationService?.GetLocalizedText(ILocalizationService.LocalizationKey.Preorder) ?? "";
    }

    IEnumerator<Wait> LoadIcon(IProduct product)
    {
        using var request = iconDownloadService.GetIconTexture(product, preferSmallerVersion: false);
        if (request.Texture is null) yield return Wait.While(request.MoveNext);
        icon.Texture = request.Texture ?? failToLoadIcon;
        loadingIcon.IsActive = false;
        initializationDone = true;
    }

    protected override void OnEnabled()
    {
        if (product is null) return;
        // The language may have been changed while the view was disabled.
        if (initializationDone) UpdateTexts(product);
        else Show(product);
    }

    public void OpenProductLink()
    {
        if (product is not { } currentProduct) return;
        hostAppServices?.ShowAgeGate(hasPassed =>
        {
            if (hasPassed) ExternalLinks.OpenPage(currentProduct.Url);
        });
    }
}
