/*
 * Checks the limits for wide screens and the link that opens for an email.
 */
using Mobbi;
using Quillmark.Device;

namespace Toybox.Framework.Tests;

public sealed class DeviceUtilsTests
{
    public DeviceUtilsTests() => World.Start();

    [Fact]
    public void Screen_is_wide_if_its_aspect_ratio_exceeds_a_limit()
    {
        Assert.True(Utils.IsDeviceAspectLargerThan(1.7f));
        Assert.False(Utils.IsDeviceAspectLargerThan(1.8f));
        Assert.True(Utils.IsWideScreenDevice());
    }

    [Fact]
    public void Email_opens_as_a_link_with_an_encoded_subject()
    {
        string? opened = null;
        ExternalLinks.Opening += url => opened = url;
        // Without encoding, the "&" would end the subject and the "+" could be read as a blank.
        // The "ä" becomes its two UTF-8 bytes, C3 and A4.
        Utils.SendEmail("help@example.org", "Bär & Co + a hat?");
        Assert.Equal("mailto:help@example.org?subject=B%C3%A4r%20%26%20Co%20%2B%20a%20hat%3F", opened);
    }
}
