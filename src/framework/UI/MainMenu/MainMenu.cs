using Mobbi.Analytics;
using Mobbi.InAppReview;
using Mobbi.Settings;
using Quillmark.Core;
using Quillmark.Messaging;
using SfxId = Mobbi.UI.MainMenuAudio.SfxId;
using ZeltReorderableList = Quillmark.UI.Extensions.ZeltReorderableList;
using ZeltReorderableListEventStruct = Quillmark.UI.Extensions.ZeltReorderableList.ZeltReorderableListEventStruct;

namespace Mobbi.UI;

/// <summary>Controller of the main menu, where the player selects an activity (mini-game).</summary>
public class MainMenu : Component
{
    public const string SceneName = "SCN_MainMenu";

    // Fade duration of the main menu's music, in seconds.
    const float MusicFadeSeconds = 1;

    // Delay before recommendations are displayed after the main menu has opened, in seconds.
    const float RecommendationDelay = .3f;

    // Delays after the start of a banner scroll, in seconds: the old banner leaves, and the new one arrives.
    const float BannerOutDelay = .05f;
    const float BannerInDelay = .4f;

    // Delay before the back button works after the main menu has opened, in seconds. The home button of the activities is in the same
    // place, and players often tap it repeatedly.
    const float BackButtonDelay = 1.4f;

    // Maximum interval between repeated taps on the home button, in seconds.
    const float RepeatedTapInterval = .7f;

    /// <summary>Index of the activity (mini-game) that was last opened from the main menu.</summary>
    public static int LastButtonIndex;

    static IAPProductData? recentlyViewedProduct;

    public ScrollViewMainMenu menu = null!;

    public UiButton backButton = null!;
    public UiButton crossPromoButton = null!;

    public SceneObject crossPromoScreen = null!;

    /// <summary>All activities (mini-games) of the main menu, in their default order.</summary>
    public IAPProductData[] iapItems = [];

    public ZeltReorderableList reorderableList = null!;

    public BannerView bannerView = null!;

    public MainMenuAudio mainMenuAudio = null!;

    public InAppReviewController inAppReviewController = null!;

    public MainMenuPlatformFilter platformFilter = new();

    MainMenuDataSave dataSaver = null!;
    MainMenuCrossPromo crossPromo = null!;
    ExitPrompt exitPrompt = null!;
    bool isBedtimeMode;

    // Time from which the back button works, in seconds of game time.
    double backButtonStartTime;

    static MainMenu() => World.Ended += ResetState;

    // This component must be enabled after the others, so that the music can play and the list can scroll.
    protected override int Order => 100;

    /// <summary>Whether another scene is about to load. The menu then ignores taps.</summary>
    public bool IsLoadingScene { get; private set; }

    protected override void OnCreated()
    {
        dataSaver = new();
        crossPromo = new(this);
        exitPrompt = new(this);
    }

    protected override void OnEnabled()
    {
        ScreenViews.LogScreenView(InAppLocation.screen_main_menu, "MainMenu");
        FillMenu();
        MessagingManager.Instance.ClearChannel(ParentCenterEntry.Channel);
        crossPromo.Connect();
        AddListeners();
        UpdateBedtimeMode();
        mainMenuAudio.PlayMusic(MusicFadeSeconds);
        menu.FadeInThen(onComplete: null);
        backButtonStartTime = Time.Now + BackButtonDelay;
    }

    void FillMenu()
    {
        var products = platformFilter.FilterProducts(iapItems);
        var savedOrder = dataSaver.LoadMainMenuOrder(products.Select(static product => product.iapProductId));
        menu.SetContent(ApplyOrder(products, savedOrder));
        menu.SnapToChildIndex(MenuStartPosition.Choose(menu, LastButtonIndex));
    }

    // Activities that are missing from the stored order have the index -1, so that new activities come first.
    static IAPProductData[] ApplyOrder(IAPProductData[] products, MobbiIAPProductID[] order) =>
        [.. products.OrderBy(product => Array.IndexOf(order, product.iapProductId))];

    void AddListeners()
    {
        backButton.Clicked += HandleBackButtonTap;
        menu.OnTap += HandleMenuTap;
        menu.OnItemDrop += HandleItemDrop;
        menu.OnItemLongPressBegin += HandleItemLongPressBegin;
        menu.OnItemTouchEnd += HandleItemTouchEnd;
        bannerView.AutoScrollBegin += HandleBannerScrollBegin;
        bannerView.AutoScrollComplete += HandleBannerScrollEnd;
        reorderableList.OnElementRepositioned += HandleElementRepositioned;
        reorderableList.OnElementAdded += HandleElementAdded;
        CarouselParentCenterButton.OnStartLoadParentCenter += OnBeginLoadParentCenter;
    }

    protected override void OnStarted() => RunCoroutine(ShowRecommendations());

    IEnumerator<Wait> ShowRecommendations()
    {
        inAppReviewController.ShowInAppReview();
        yield return Wait.Seconds(RecommendationDelay);
        DisplayRecommendations(recentlyViewedProduct);
    }

    public void DisplayRecommendations(IAPProductData? recent)
    {
        if (recent is not null) recentlyViewedProduct = null;
    }

    protected override void OnUpdate() => HandleHardwareBackButton();

    public void HandleHardwareBackButton()
    {
        if (!Keyboard.WasPressed(Key.Back) || IsLoadingScene) return;
        if (!NavigationService.Instance.HasHandledBackKey && !exitPrompt.IsOpen) exitPrompt.Show();
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) menu.SnapToChildIndex(LastButtonIndex);
    }

    public void HandleMenuTap(int index, IAPProductData product)
    {
        if (!IsLoadingScene && !product.IsComingSoon) LastButtonIndex = index;
        LoadActivity(product);
    }

    public void LoadActivity(IAPProductData product)
    {
        // Two activities can be tapped at the same time, and also an activity and the button of the parents' area.
        if (IsLoadingScene || NavigationUtils.IsAgeGateOpen) return;
        if (product.IsComingSoon)
        {
            mainMenuAudio.PlaySFX(SfxId.IconBounce);
            return;
        }
        recentlyViewedProduct = product;
        LeaveMenu(SfxId.LaunchActivity, () => NavigationUtils.LoadActivity(product, SceneName));
    }

    void HandleBackButtonTap()
    {
        if (Time.Now < backButtonStartTime) backButtonStartTime = Time.Now + RepeatedTapInterval;
        else GoToLandingPage();
    }

    void GoToLandingPage()
    {
        if (IsLoadingScene) return;
        ResetState();
        LeaveMenu(SfxId.UIOpen, () => NavigationUtils.LoadScreen(LandingPage.SceneName, SceneName));
    }

    void LeaveMenu(SfxId sound, Action load)
    {
        IsLoadingScene = true;
        mainMenuAudio.StopMusic(MusicFadeSeconds);
        mainMenuAudio.PlaySFX(sound);
        menu.FadeOutThen(load);
    }

    public void OnBeginLoadParentCenter() => IsLoadingScene = true;

    public void HandleItemLongPressBegin() => mainMenuAudio.PlaySFX(SfxId.ReorderActivate);

    public void HandleItemTouchEnd() => mainMenuAudio.PlaySFX(SfxId.IconBounce);

    public void HandleItemDrop() => mainMenuAudio.PlaySFX(SfxId.ReorderDrop);

    void HandleElementRepositioned(ZeltReorderableListEventStruct change) => mainMenuAudio.PlaySFX(SfxId.ReorderItem);

    void HandleElementAdded(ZeltReorderableListEventStruct change) => SaveOrder();

    // Saves the order of the activities. Has no effect if one is missing because it is being dragged.
    void SaveOrder()
    {
        var order = menu.Order;
        if (order.Length > 0 && order.Length == iapItems.Length) dataSaver.SaveMainMenuOrder(order);
    }

    public void HandleBannerScrollBegin()
    {
        After(BannerOutDelay, () => PlayBannerSound(SfxId.BannerOut));
        After(BannerInDelay, () => PlayBannerSound(SfxId.BannerIn));
    }

    // Plays a sound of the banner carousel, unless the cross-promotion screen covers it.
    void PlayBannerSound(SfxId id)
    {
        if (!crossPromo.IsOpen) mainMenuAudio.PlaySFX(id);
    }

    public void HandleBannerScrollEnd() { }

    /// <summary>Scrolls the main menu to an activity (mini-game).</summary>
    /// <param name="productIndex">Index of the activity in the menu.</param>
    /// <param name="drawAttention">Ignored.</param>
    public void SetDisplayedMenuButton(int productIndex, bool drawAttention) => menu.SnapToChildIndex(productIndex);

    public void UpdateBedtimeMode() => isBedtimeMode = ServiceContainer.GetService<SettingsService>()?.IsInBedtimeMode() == true;

    public void SetEnvironmentColours() => UpdateBedtimeMode();

    public void UpdateSeasonalItemsForBedtime(bool isBedtime) { }

    public void Service_OnFIAMActionUrlMessageClicked(string url, bool ageGateEnabled) =>
        Log.Info("[MainMenu] FIAM ActionUrlMessageClicked");

    protected override void OnDisabled()
    {
        StopCoroutines();
        SaveOrder();
        RemoveListeners();
        crossPromo.Disconnect();
    }

    void RemoveListeners()
    {
        backButton.ClearClicked();
        menu.OnTap -= HandleMenuTap;
        menu.OnItemDrop -= HandleItemDrop;
        menu.OnItemLongPressBegin -= HandleItemLongPressBegin;
        menu.OnItemTouchEnd -= HandleItemTouchEnd;
        bannerView.AutoScrollBegin -= HandleBannerScrollBegin;
        bannerView.AutoScrollComplete -= HandleBannerScrollEnd;
        reorderableList.OnElementRepositioned -= HandleElementRepositioned;
        reorderableList.OnElementAdded -= HandleElementAdded;
        CarouselParentCenterButton.OnStartLoadParentCenter -= OnBeginLoadParentCenter;
    }

    // Resets the main menu to the top of the list.
    static void ResetState()
    {
        LastButtonIndex = 0;
        recentlyViewedProduct = null;
    }
}
