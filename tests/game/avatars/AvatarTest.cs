using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Avatars;

public sealed class AvatarTest
{
    readonly Serializer serializer = new();

    [Fact]
    public void TheCatalogueHasTheExpectedProductsAndPrices()
    {
        var all = AvatarConfiguration.Categories.SelectMany(category => category.Products).ToList();
        Assert.Equal(533, all.Count);
        Assert.Equal(153, all.Count(product => product.IsVipProduct));
        Assert.Equal(36, all.Count(product => product is { Cost: 0, IsVipProduct: false }));
        // New players can wear something of every mandatory category.
        Assert.All(AvatarConfiguration.Categories.Where(category => category is { IsMandatory: true, Products.Count: > 0 }),
            category =>
            Assert.Contains(category.Products, product => product is { Cost: 0, IsVipProduct: false }));

        var hair = AvatarConfiguration.GetComponent(AvatarTypes.HAIR, "18")!;
        Assert.Equal(1, hair.WomanPosition);
        Assert.Equal((false, true), (hair.IsManAvailable, hair.IsWomanAvailable));
        var glasses = AvatarConfiguration.GetComponent(AvatarTypes.GLASSES, "15")!;
        Assert.Equal((true, 6000), (glasses.IsVipProduct, glasses.Cost));
        Assert.Equal(new AvatarColor(255, 255, 255), AvatarConfiguration.GetColors(ColorTypes.BACKGROUND)[2]);
    }

    [Fact]
    public void AnAvatarCanBeSerializedAndReadEvenIfFieldsAreMissing()
    {
        const string known = """
            {"colorSkin":{"r":255,"g":233,"b":205},"colorHair":{"r":51,"g":64,"b":69},"sex":{"sex":"man"},"components":[
            {"type":"hair","id":"33","color":null,"offset":null},
            {"type":"eyes","id":"8","color":{"r":100,"g":48,"b":5},"offset":{"x":3.7,"y":-2.5}}]}
            """;
        var record = serializer.Deserialize<AvatarDto>(known);
        Assert.Equal(3.7, serializer.Deserialize<AvatarDto>(serializer.Serialize(record)).components![1].offset!.x);
        var avatar = new AvatarProxy(record);
        Assert.Equal(Sex.Man, avatar.Sex);
        Assert.Equal(new AvatarComponent("eyes", "8", new AvatarColor(100, 48, 5), 3, -2), avatar.GetComponent("eyes"));

        foreach (string broken in (string[])["{}", """{"colorSkin":null,"sex":{"sex":null},"components":null}"""])
        {
            var empty = new AvatarProxy(serializer.Deserialize<AvatarDto>(broken));
            AvatarFactory.SanetizeAvatar(empty);
            Assert.Equal(Sex.Undefined, empty.Sex);
            Assert.False(empty.GetComponent("hair").IsActived);
            empty.ChangeComponent(new AvatarComponent("hair", "18"));
            Assert.Equal("18", empty.GetComponent("hair").Id);
        }
    }

    [Fact]
    public void ANewComponentKeepsTheColourAndOffsetOfTheOneItReplaces()
    {
        var avatar = new AvatarProxy(new AvatarDto());
        avatar.ChangeComponentColor("hair", new AvatarColor(1, 2, 3));
        Assert.Empty(avatar.GetComponents());
        avatar.ChangeComponent(new AvatarComponent("hair", "33", new AvatarColor(1, 2, 3)));
        avatar.ChangeComponentOffsetY("hair", 4);
        avatar.ChangeComponent(new AvatarComponent("hair", "27", new AvatarColor(9, 9, 9)));
        Assert.Equal([new AvatarComponent("hair", "27", new AvatarColor(1, 2, 3), 0, 4)], avatar.GetComponents());
    }

    [Theory]
    [InlineData(SexDto.WOMAN, "hair", "999", "18")]
    [InlineData(SexDto.MAN, "hair", "999", "33")]
    [InlineData(SexDto.UNDEFINED, "baseclothes", null, "15")]
    [InlineData(SexDto.MAN, "glasses", "99", null)]
    [InlineData(SexDto.MAN, "head", "99", "")]
    [InlineData(SexDto.MAN, "glasses", "3", "3")]
    public void ComponentsThatTheCatalogueLacksAreReplacedOrRemoved(string sex, string type, string? id, string? repaired)
    {
        var color = new ColorDto { r = 7 };
        var record = new AvatarDto
        {
            sex = new() { sex = sex },
            components = [new() { type = "wings", id = "1" }, new() { type = type, id = id, color = color }],
        };
        AvatarFactory.SanetizeAvatar(new AvatarProxy(record));
        var component = Assert.Single(record.components);
        Assert.Equal((type, repaired, color), (component.type, component.id, component.color));
    }

    [Fact]
    public void ARandomAvatarIsFreeAndOtherComponentsMustBeOwned()
    {
        var random = new Random(1);
        var products = new PlayerProducts(new ProductCatalogue());
        string[] worn = ["hair", "eyes", "eyebrows", "mouth", "ears", "head", "baseclothes", "nose", "background"];
        for (int i = 0; i < 50; i++)
        {
            var newcomer = AvatarFactory.CreateRandomAvatar(random);
            Assert.Equal(worn, newcomer.GetComponents().Select(component => component.Type));
            Assert.True(AvatarValidator.Validate(newcomer, products, new()));
        }

        // Sunglasses for VIPs, who also have to buy them. Premium players get them for free.
        var glasses = products.Catalogue.Find("avatar_family|glasses|15")!;
        VipStatusDto vip = new() { vipEnable = true }, premium = new() { premiumEnable = true };
        Assert.Equal((false, false, true), (May(new()), May(vip), May(premium)));
        products.SetStock(glasses, 1);
        Assert.Equal((false, true, true), (May(new()), May(vip), May(premium)));

        bool May(VipStatusDto status)
        {
            var avatar = AvatarFactory.CreateRandomAvatar(random);
            avatar.ChangeComponent(new AvatarComponent("glasses", "15"));
            return AvatarValidator.Validate(avatar, products, status);
        }
    }

    [Fact]
    public void APlayersSerializedRecordContainsTheAvatar()
    {
        var player = new PlayerDto { avatar = HouseAvatar.Create("Bot 1").AvatarDto };
        string sent = serializer.Serialize(player);
        Assert.Equal(serializer.Serialize(HouseAvatar.Create("Bot 1").AvatarDto),
            serializer.Serialize(serializer.Deserialize<PlayerDto>(sent).avatar));
        Assert.NotEqual(sent, serializer.Serialize(new PlayerDto { avatar = HouseAvatar.Create("Bot 2").AvatarDto }));
    }
}
