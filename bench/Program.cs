using Brinewake.Bench;

ScreenFigures.Print();
StartFigures.Print();
