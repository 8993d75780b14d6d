/*
 * Takes a hero's atlas, picture and spine names from the table row of the skin in the server
 * record, or from the hero's own row if there is no record or skinId is 0.
 */
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    public static CharacterSkinInfo GetCharacterSkinInfo(int characterId, IUICommonDataStore dataStore)
    {
        if (dataStore.GetServerCharacter(characterId) is { skinId: not 0 and var skinId })
        {
            // A skin id without a matching row gives empty names, not those of the hero's own row.
            return dataStore.GetCharacterSkinData(characterId).Find(one => one.Id == skinId) is { } skin
                ? new() { illustrateAtlas = skin.IllustrateAtlas, illustrateName = skin.IllustrateName, spineName = skin.SpineName }
                : new();
        }

        return dataStore.GetCharacterData(characterId) is { } row
            ? new() { illustrateAtlas = row.IllustrateAtlas, illustrateName = row.IllustrateName, spineName = row.SpineName }
            : new();
    }
}
