using System.Text.Json;
using Pemko.Engine.Device;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Outreach;

public sealed class LinkTests
{
    [Fact]
    public void A_link_of_the_shop_opens_only_behind_the_gate()
    {
        using var stage = Stage.Start();
        stage.Wait(3);
        GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.NewShopstore, ShopController.ShopURL);
        stage.Wait(1);
        Assert.Empty(stage.Device.OpenedLinks);
        foreach (var digit in stage.World.FindComponent<ParentSectionScript>()!.Question.Answer) stage.Tap($"NumberPad_Panel/{digit}");
        stage.Wait(1);
        Assert.Equal([ShopController.ShopURL], stage.Device.OpenedLinks);
    }

    [Fact]
    public void Offline_the_family_is_told_and_isn_t_taken_for_one_that_has_rated()
    {
        using var stage = Stage.Start(new() { Online = false });
        stage.Wait(3);
        StackManager.Instance.OpenRateUS();
        stage.Wait(.5);
        Assert.Equal("NoInternetConnectionErrorPopup", StackManager.Instance.GetPeekScreenName());
        Assert.Equal(0, stage.World.Preferences.GetInt("RateUsDone"));
    }

    [Fact]
    public void Without_a_browser_or_a_program_for_letters_the_words_are_copied()
    {
        using var stage = Stage.Start();
        stage.Wait(3);
        stage.Device.HasPrograms = false;
        Assert.False(ShopController.OpenExternalURL(ShopController.ShopURL));
        stage.Wait(1);
        Assert.Equal(("LinkCopied", ShopController.ShopURL), (StackManager.Instance.GetPeekScreenName(), stage.Device.CopiedText));
        stage.Tap("btn_ok");
        stage.Wait(1);
        StackManager.Instance.SpawnUIScreen("ShareSheet");
        stage.Wait(1);
        stage.Tap("btn_Mail");
        stage.Wait(1);
        Assert.EndsWith("https://example.org/games-for-toddlers", stage.Device.CopiedText);
    }

    [Theory]
    [InlineData("us", KeyboardUse.Off, true)]
    [InlineData("US", KeyboardUse.On, false)]
    [InlineData("CA", KeyboardUse.Off, false)]
    public void The_shop_is_open_in_one_country_and_to_fingers(string country, KeyboardUse keyboard, bool isOpen)
    {
        using var stage = Stage.Start(new() { Country = country, Keyboard = keyboard });
        stage.Wait(.1);
        Assert.Equal((isOpen, 1), (ShopController.IsValidCountryForShop, ShopController.Instance.CurrentAppLaunchForShop));
    }

    /// <summary>Whatever opens could otherwise be a program, or read on its way.</summary>
    [Fact]
    public void All_addresses_of_the_settings_are_encrypted_pages()
    {
        using var stage = Stage.Start();
        var text = stage.World.Resources.Text("Settings.json")!;
        using var settings = JsonDocument.Parse(text, new() { CommentHandling = JsonCommentHandling.Skip });
        var addresses = settings.RootElement.EnumerateObject().Select(line => line.Value.GetString()!).Where(value => value.Contains("://", StringComparison.Ordinal)).ToList();
        Assert.NotEmpty(addresses);
        Assert.All(addresses, address => Assert.True(WebAddress.IsSafe(address), address));
        Assert.All(addresses, address => Assert.False(WebAddress.IsSafe(address.Replace("https://", "http://", StringComparison.Ordinal)), address));
        Assert.DoesNotContain(["file:///etc/passwd", "/bin/sh", @"C:\Windows\notepad.exe", "javascript:alert(1)", "pemko:open", ""], WebAddress.IsSafe);
    }
}
