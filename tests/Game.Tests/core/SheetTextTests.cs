using Karvex.Misc;

namespace Karvex.Tests.Core;

public class SheetTextTests
{
    [Theory]
    [InlineData("a,\"x, y\",b\r\n\"1,2\",x, y", "a,\"x### y\",b\r\n\"1###2\",x, y")]
    [InlineData("a\nb,\"c\r\nd\ne\"\r\nf", "a\\nb,\"c\\nd\\ne\"\r\nf")]
    [InlineData("a,\"say \"\"hi\"\", you\"", "a,\"say \"\"hi\"\"### you\"")]
    [InlineData("a \"b, c\",\"\",d", "a \"b, c\",,d")]
    [InlineData("a,\"open", null)]
    [InlineData("", "")]
    public void Commas_and_line_breaks_within_spreadsheet_cells_are_escaped(string sheet, string? table) =>
        Assert.Equal(table, SheetText.ToTable(sheet));
}
