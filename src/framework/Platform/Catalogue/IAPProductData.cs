using Quillmark.Core;
using Quillmark.UI;
using Quillmark.VideoPlayer;

namespace Mobbi;

/// <summary>Data of an activity (mini-game) for the menus, such as its title, description and scene.</summary>
public class IAPProductData : ISharedOnCopy
{
    public const string ActivityDescriptionsPath = "UI/ActivityDescriptions/";
    public const string MainMenuIconPath = "Assets/VyxMain/MainMenuIcons/";

    public MobbiIAPProductID iapProductId = MobbiIAPProductID.Invalid;

    /// <summary>Name of the activity's main scene.</summary>
    public string sceneName = "";

    /// <summary>Asset label for downloading the activity's content, or null if it never has to be downloaded.</summary>
    public string? labelReference;

    public bool isRemoteContent;
    public bool isPuzzle;
    public bool isMiniPack;

    public List<string> whatYouGetList = [];

    /// <summary>Asset path of the prefab with the activity's description for parents.</summary>
    public string DescriptionTemplate => ActivityDescriptionsPath + iapProductId;

    public string ImagePath => $"{MainMenuIconPath}{iapProductId}.png";

    /// <summary>Whether the activity (mini-game) is not available yet, because its scene is not registered.</summary>
    public bool IsComingSoon => !Scenes.IsRegistered(sceneName);

    /// <summary>Whether the activity is available, and has new content that the player has not opened yet.</summary>
    public bool HasNewOrUpdatedContent => !IsComingSoon && !IAPHelper.HasPlayedUpdatedContent(iapProductId);

    public string Title => Translate("activity_title");

    /// <summary>One-line description of the activity for parents.</summary>
    public string ShortDescriptionString => Translate("activity_1-liner");

    public string DescriptionString => Translate("activity_description");

    public string NumScenesString => TranslateCount("num_scenes");

    public string NumPacksString => TranslateCount("num_packs");

    public MobbiIAPProductID GetActivityID() => iapProductId;

    /// <summary>Plays the activity's promotional video, after a notice that it is an advertisement.</summary>
    public void PlayVideo()
    {
        string path = $"PromoVideos/{iapProductId}.mp4";
        ServiceContainer.GetService<IDialogService>()?.ShowAdvertisementOverlay(() => FullScreenFilm.Play(path, RgbaColour.Black));
    }

    // Returns the text for a number, which is 1 if there is no such text.
    string TranslateCount(string term) => Translate(term) is { Length: > 0 } text ? text : "1";

    string Translate(string term) => Languages.Translate($"{iapProductId}/{term}");
}
