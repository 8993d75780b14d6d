/*
 * Checks how delimited text becomes typed rows and how bad cells are reported. Most tests go
 * through `Read`, which maps columns to the properties of `Row` and collects failures in `errors`;
 * one looks at the raw grid from `SplitCsvGrid`. Line endings matter: a blank line is dropped
 * after "\n" but becomes a row after "\r\n".
 */
using Karvex.Misc;

namespace Karvex.Tests;

public class CSVParserTests
{
    private readonly List<CellError> errors = [];

    /// <summary>
    /// The cases cover both comma escapes, `\,` and `###`, spaces around a number, and doubled
    /// quotes. An unknown column is ignored without an error, the last of two equal headers wins,
    /// and header case matters: "name" leaves `Name` at "unset".
    /// </summary>
    [Theory]
    [InlineData("Name|Value\r\na\\,b|3\r\n", "a,b", 3)]
    [InlineData("Name|Value\na###b| 12 ", "a,b", 12)]
    [InlineData("Value|Name|Other\n5|\"\"hi\"\"|x", "\"hi\"", 5)]
    [InlineData("Name|Value|Name\nfirst|1|last", "last", 1)]
    [InlineData("name|Value\nlost|1", "unset", 1)]
    public void Table_cells_are_assigned_to_the_property_named_in_their_column_header(string text, string name, int value)
    {
        var row = Assert.Single(Read(text));
        Assert.Equal((name, value), (row.Name, row.Value));
        Assert.Empty(errors);
    }

    [Fact]
    public void An_invalid_table_cell_is_reported_and_the_rest_of_its_row_is_kept()
    {
        var rows = Read("Name|Value|Rate|Names\n\na|1.5|1,500.5|b\nc||x\nd|2|1|");
        Assert.Equal([("a", 0, 1500.5f), ("c", 0, 0f), ("d", 2, 1f)], rows.Select(row => (row.Name, row.Value, row.Rate)));
        Assert.Equal(
            ["3 Value 1.5", "3 Names b", "4 Value ", "4 Rate x", "4 Names ", "5 Names "],
            errors.Select(error => $"{error.Line} {error.Column} {error.Value}"));
        Assert.StartsWith("\r\n[Data] Test\r\n[FieldName] Value\r\n[Value] 1.5\r\n", errors[0].ToLogEntry());
    }

    [Fact]
    public void A_blank_line_counts_as_a_table_row_in_files_with_Windows_line_endings()
    {
        var rows = Read("Name|Value\r\na\\,b###c|1\r\n\r\nd|2\r\n");
        Assert.Equal([("a,b,c", 1), ("", 0), ("d", 2)], rows.Select(row => (row.Name, row.Value)));
    }

    [Fact]
    public void Missing_cells_at_the_end_of_a_table_row_are_read_as_null_or_empty_text()
    {
        var row = Assert.Single(Read("Value|Note|Name\n1"));
        Assert.Equal((null, ""), (row.Note, row.Name));
    }

    [Fact]
    public void The_CSV_parser_adds_one_empty_column_and_row_to_its_result()
    {
        // The first index is the column, the second the row. Two columns and two non-blank rows
        // give 3 by 3, and empty text gives a single null cell.
        var grid = CSVParser.SplitCsvGrid("a,b\n\nc\\,d,", ",");
        Assert.Equal((3, 3), (grid.GetLength(0), grid.GetLength(1)));
        Assert.Equal(("a", "b", "c,d", "", null), (grid[0, 0], grid[1, 0], grid[0, 1], grid[1, 1], grid[2, 2]));
        Assert.Equal([null], CSVParser.SplitCsvGrid("", ",").Cast<string?>());
    }

    private List<Row> Read(string text) => CSVParser.Read<Row>("Test", text, "|", errors.Add);

    private sealed class Row
    {
        /// <summary>
        /// `Read` has to create rows through a non-public constructor.
        /// </summary>
        private Row() { }

        public string Name { get; set; } = "unset";
        public string? Note { get; set; }
        public int Value { get; set; }
        public float Rate { get; set; }
        public List<string> Names { get; set; } = [];
    }
}
