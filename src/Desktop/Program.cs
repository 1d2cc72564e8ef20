using Desktop;

return new Launch(new Options(args)).Run();
