/*
 * Checks the files that the product recorder of Analytics writes into the data folder. Record
 * appends a line of JSON to events-product.jsonl, which can be read right after the call, without
 * a step of the world.
 */
namespace Engine.Tests.Devices;

public class EventRecorderTests
{
    [Fact]
    public void Events_are_saved_with_the_account_that_caused_them()
    {
        var folder = Directory.CreateTempSubdirectory("karvex-events").FullName;
        var recorder = new World(new WorldOptions { DataFolder = folder }).Service<Analytics>().Product;
        foreach (var account in new[] { "7", "8" })
        {
            // The account applies to later records only; the line already written for "7" must
            // stay as it is.
            recorder.SetUserId(account);
            recorder.Record("shop");
        }

        Assert.Equal(
            ["""{"UserId":"7","Name":"shop","Properties":{}}""", """{"UserId":"8","Name":"shop","Properties":{}}"""],
            File.ReadAllLines(Path.Combine(folder, "events-product.jsonl")));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_previous_file_of_usage_records_is_kept_when_a_new_file_begins()
    {
        var folder = Directory.CreateTempSubdirectory("karvex-events").FullName;
        var file = Path.Combine(folder, "events-product.jsonl");
        var recorder = new World(new WorldOptions { DataFolder = folder }).Service<Analytics>().Product;
        // Both sizes make the recorder start a new file. They differ so that the second round
        // proves that the earlier .old file, of 5,000,000 bytes, is replaced by the one of
        // 6,000,000.
        foreach (var size in new[] { 5_000_000, 6_000_000 })
        {
            File.WriteAllBytes(file, new byte[size]);
            recorder.Record("shop");
            Assert.Equal((1, size), (File.ReadAllLines(file).Length, new FileInfo(file + ".old").Length));
        }

        Directory.Delete(folder, recursive: true);
    }
}
