using Quillmark.Device;
using Quillmark.Linking;

namespace Toybox.Core.Tests;

public sealed class DeepLinkTests
{
    readonly LinkServices services = new();

    [Theory]
    [InlineData("toybox://opengatedurl/https%3A%2F%2Ftoys.example%2Fducks%3Fa%3D1", "https://toys.example/ducks?a=1")]
    [InlineData("toybox://showproduct/ducks&x=1", "https://store.example/app?id=ducks%26x%3D1")]
    public void Link_opens_its_page_only_after_the_age_gate(string link, string page)
    {
        DeepLinksFactory.Construct("DeepLinksManager");
        DeepLinks.Deliver(link);
        services.Gate.Answer!("error");
        Assert.Empty(services.opened);

        services.Gate.Answer("Success");
        Assert.Equal([page], services.opened);
    }

    [Theory]
    [InlineData("toybox://opengatedurl/file%3A%2F%2F%2Fbin%2Fsh")]
    [InlineData("toybox://opengatedurl/tel%3A112")]
    [InlineData("toybox://opengatedurl")]
    [InlineData("toybox://ShowProduct/ducks")]
    public void Link_to_anything_but_a_web_page_or_a_product_opens_nothing(string link)
    {
        DeepLinksFactory.Construct("DeepLinksManager");
        DeepLinks.Deliver(link);

        services.Gate.Answer?.Invoke("Success");

        Assert.Empty(services.opened);
    }

    [Fact]
    public void Launch_link_is_executed()
    {
        DeepLinks.LaunchLink = "toybox://opengatedurl/https%3A%2F%2Ftoys.example";

        DeepLinksFactory.Construct("DeepLinksManager");

        Assert.NotNull(services.Gate.Answer);
    }

    [Fact]
    public void Invalid_links_are_logged()
    {
        var log = new LogRecorder();
        DeepLinksFactory.Construct("DeepLinksManager");

        DeepLinks.Deliver("toybox://showproduct/x?a=1&a=2");
        Assert.Contains(log.Lines, line => line.StartsWith("ArgumentException"));

        DeepLinks.Deliver("toybox://dance");
        Assert.Equal("Invalid Deep Link - check logs for more details", log.Lines[^1]);
    }

    [Fact]
    public void Disposed_manager_receives_no_links()
    {
        var manager = DeepLinksFactory.Construct("DeepLinksManager").Get<DeepLinksManager>()!;
        DeepLinks.Deliver("toybox://dance");

        manager.Dispose();
        DeepLinks.Deliver("toybox://sing");

        Assert.Equal("toybox://dance", manager.deeplinkURL);
    }
}
