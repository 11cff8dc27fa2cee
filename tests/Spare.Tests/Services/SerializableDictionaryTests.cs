using Kivo.Core;
using Newtonsoft.Json;
using Pivra.Tests.Services;

namespace Spare.Tests.Services;

public sealed class SerializableDictionaryTests : ServicesTest
{
    [Fact]
    public void ADictionaryIsStoredAsTwoListsOfOneLength()
    {
        var json = JsonConvert.SerializeObject(new SerializableDictionary<string, int> { ["a"] = 1, ["b"] = 2 });
        var uneven = Assert.ThrowsAny<Exception>(() => JsonConvert.DeserializeObject<SerializableDictionary<string, int>>("{ keys: ['a', 'b'], values: [1] }"));

        Assert.Equal("""{"keys":["a","b"],"values":[1,2]}""", json);
        Assert.Equal(2, JsonConvert.DeserializeObject<SerializableDictionary<string, int>>(json)!["b"]);
        Assert.StartsWith("there are 2 keys and 1 values", uneven.GetBaseException().Message);
    }
}
