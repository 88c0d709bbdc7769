namespace Toybox.Game.Tests;

/// <summary>
/// Test documents that the app downloads: announcements of new activities, and a cross-promotion campaign for other apps.
/// </summary>
static class NewsFeed
{
    /// <summary>Returns a feed with two visible announcements, and one that is only for old versions of the app.</summary>
    /// <param name="checksum">Checksum of the picture that is shown on the title screen.</param>
    public static string Announcements(string headline = "All <b>aboard</b>!", string checksum = "side") => $$"""
        { "announcements": [
          { "id": "00000001-0000-0000-0000-000000000000", "headline": "a", "priority": 5, "related_content_id": "TrainSetGo",
            "side_image": { "url": "icon/TrainSetGo", "checksum": "{{checksum}}" },
            "primary_image": { "url": "banner/TrainSetGo", "checksum": "one" } },
          { "id": "00000002-0000-0000-0000-000000000000", "headline": "b", "priority": null, "side_image": null,
            "primary_image": { "url": "banner/Farm", "checksum": "two" } },
          { "id": "00000003-0000-0000-0000-000000000000", "version_filter": "0.1", "version_op": 3 }, null ],
          "headlines": [ { "id": "a", "color": "#c33", "localized_texts": [ { "language": "EN", "text": "{{headline}}" } ] },
            { "id": "b", "color": "no colour", "localized_texts": [ { "language": "en-gb", "text": "Soon on the farm" } ] } ] }
        """;

    /// <summary>
    /// Returns a cross-promotion campaign for three other apps. It also contains an inactive app and this app, which must not be shown.
    /// </summary>
    public static string Campaign(string version = "1.7.3") => $$"""
        { "campaign_id": 4, "version": "{{version}}", "cta_campaign": null, "products": [
          { "name": "Second", "playstore_bundle_id": "a.b", "priority": 3, "in_preorder": true, "custom_url": "file:///bin/sh",
            "icon": { "url": "icon/Cars", "checksum": "cars" } },
          { "playstore_bundle_id": "quillmark.woolfarm", "icon": { "url": "icon/Farm", "checksum": "farm" },
            "small_icon": { "url": "icon/Farm", "checksum": "farm" } },
          { "name": "Third", "playstore_bundle_id": "a.c", "priority": 3 },
          { "name": "Gone", "playstore_bundle_id": "a.d", "is_active": false },
          { "name": "Ourselves", "playstore_bundle_id": "quillmark.toybox" } ] }
        """;
}
