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
            recorder.SetUserId(account);
            recorder.Record("shop");
        }

        Assert.Equal(
            ["""{"UserId":"7","Name":"shop","Properties":{}}""", """{"UserId":"8","Name":"shop","Properties":{}}"""],
            File.ReadAllLines(Path.Combine(folder, "events-product.jsonl")));
        Directory.Delete(folder, recursive: true);
    }
}
