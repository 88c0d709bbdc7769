using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class DialogStringTests
{
    [Theory]
    [InlineData(0, "Messages/ms_info_processing")]
    [InlineData(4, "Messages/ms_error_unspecified")]
    [InlineData(13, "Messages/ms_error_wifi_warning")]
    [InlineData(15, "Messages/ms_corvel_download_confirmation")]
    [InlineData(21, "Messages/ms_support_email_address")]
    [InlineData(22, "Messages/ms_error_unspecified")]
    public void Dialog_text_has_its_localisation_key(int value, string key) => Assert.Equal(key, ((DialogString)value).GetLocalisedKey());
}
