using Quillmark.Core;
using Quillmark.UI;
using Quillmark.VideoPlayer;

namespace Mobbi;

/// <summary>All that the menus know about an activity.</summary>
public class IAPProductData : IShared
{
    public const string ActivityDescriptionsPath = "UI/ActivityDescriptions/";
    public const string MainMenuIconPath = "Assets/VyxMain/MainMenuIcons/";

    public MobbiIAPProductID iapProductId = MobbiIAPProductID.Invalid;

    /// <summary>The scene that it begins with.</summary>
    public string sceneName = "";

    /// <summary>The bundle that holds its content, if it has to be fetched.</summary>
    public string? labelReference;

    public bool isRemoteContent;
    public bool isPuzzle;
    public bool isMiniPack;

    public List<string> whatYouGetList = [];

    /// <summary>Where the panel lies that describes it to parents.</summary>
    public string DescriptionTemplate => ActivityDescriptionsPath + iapProductId;

    public string ImagePath => $"{MainMenuIconPath}{iapProductId}.png";

    /// <summary>Its play set has not been built yet, so it cannot be opened.</summary>
    public bool IsComingSoon => !Scenes.IsRegistered(sceneName);

    /// <summary>It can be played and holds something that the child has not seen yet.</summary>
    public bool HasNewOrUpdatedContent => !IsComingSoon && !IAPHelper.HasPlayedUpdatedContent(iapProductId);

    public string Title => Translate("activity_title");

    /// <summary>In one line.</summary>
    public string ShortDescriptionString => Translate("activity_1-liner");

    public string DescriptionString => Translate("activity_description");

    public string NumScenesString => Count("num_scenes");

    public string NumPacksString => Count("num_packs");

    public MobbiIAPProductID GetActivityID() => iapProductId;

    /// <summary>Says first that this is an advertisement.</summary>
    public void PlayVideo() => ServiceContainer.GetService<IDialogService>()?.ShowAdvertisementOverlay(() =>
        FullScreenFilm.Play($"PromoVideos/{iapProductId}.mp4", Tint.Black));

    string Count(string term) => Translate(term) is { Length: > 0 } text ? text : "1";

    string Translate(string term) => Languages.Translate($"{iapProductId}/{term}");
}
