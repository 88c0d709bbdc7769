/*
 * Opens both legal pages and checks, through the event for external links, that their addresses
 * are requested in the order of the calls.
 */
using Mobbi;
using Quillmark.Device;

namespace Toybox.Framework.Tests;

public sealed class BuildUtilsTests
{
    public BuildUtilsTests() => World.Start();

    [Fact]
    public void Legal_pages_open_as_external_links()
    {
        var opened = new List<string>();
        ExternalLinks.Opening += opened.Add;
        BuildUtils.OpenPrivacyPolicy();
        BuildUtils.OpenTermsAndConditions();
        Assert.Equal([BuildUtils.PrivacyPolicyUrl, BuildUtils.TermsAndConditionsUrl], opened);
    }
}
